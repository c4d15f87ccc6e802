using System;
using System.IO;
using GameServer;

const int Port = 8037;

if (args is not [var assets] || !File.Exists(Path.Combine(assets, "integrityKey.txt")))
{
    Console.Error.WriteLine("Usage: GameServer <the folder Assets of the built game>. Then start the game with --server.");
    return 1;
}
using var server = new Server(ServerData.Read(assets), Port);
server.Asked += static request => Console.WriteLine(request);
Console.WriteLine($"The game server listens at {server.Url}. Enter ends it.");
Console.ReadLine();
return 0;
