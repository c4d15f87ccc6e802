using System.IO;
using GameServer;
using Platform;

const int Port = 8037;

// What the build makes for the game, and where the game keeps its files.
var assets = args is [var folder] ? folder : "artifacts/content/debug";
var saves = Folders.PlaceFor("Pollywink");
if (!Directory.Exists(assets))
{
    Console.Error.WriteLine($"There is no {assets}. Build the game first, or name the folder Assets that lies beside it.");
    return 1;
}
using var server = new Server(ServerData.Read(new ShippedFiles(assets), Path.Combine(saves, "test-store.json")), Port);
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
