using System.IO;
using GameServer;
using Platform;

const int Port = 8037;

// What the build makes for the game, and where the game keeps its files. The sibling game has others of both.
List<string> rest = [.. args];
var isSibling = rest.Remove("--sibling");
var assets = rest is [var folder] ? folder : "artifacts/content/debug";
var saves = Folders.PlaceFor(isSibling ? "Pollywink-sibling" : "Pollywink");
if (!Directory.Exists(assets))
{
    Console.Error.WriteLine($"There is no {assets}. Build the game first, or name the folder Assets that lies beside it.");
    return 1;
}
var shipped = isSibling ? new ShippedFiles(assets, "artifacts/content/sibling") : new ShippedFiles(assets);
using var server = new Server(ServerData.Read(shipped, Path.Combine(saves, "test-store.json")), Port);
// In the test network this is Tom, who has played on another computer.
server.Add("1002", 12);
var told = 0;
server.Asked += request =>
{
    for (; told < server.Faults.Count; told++) Console.WriteLine($"WRONG: {server.Faults[told]}");
    Console.WriteLine(request);
};
server.Reported += static report => Console.WriteLine(report);
Console.WriteLine($"The game server listens at {server.Url}. Ctrl+C ends it.");
server.WaitForEnd();
return 0;
