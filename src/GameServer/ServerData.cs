using System.IO;
using Platform;

namespace GameServer;

/// <summary>What the server knows from the start. It is the same that the game comes with.</summary>
public sealed class ServerData
{
    const int HashLength = 32;

    /// <summary>The secret in all signatures.</summary>
    public required string Key { get; init; }

    /// <summary>The answer to a login; address, token and user are filled in.</summary>
    public string Login { get; init; } = """{"response":{"mobile":true}}""";

    /// <summary>The answer to "config.game".</summary>
    public required string Settings { get; init; }

    /// <summary>The answer to "user.get" for a new player.</summary>
    public required string NewPlayer { get; init; }

    /// <summary>What the player gets from the server, and when.</summary>
    public string Gifts { get; init; } = "{}";

    /// <summary>The files that the game may load, by their paths.</summary>
    public Func<string, byte[]?> File { get; init; } = static _ => null;

    /// <summary>The file in which the game's test store writes down what it has sold. Without one nobody buys for money.</summary>
    public string? Sales { get; init; }

    /// <param name="assets">What the game loads.</param>
    public static ServerData Read(IShippedFiles assets, string? sales = null)
    {
        return new ServerData
        {
            Sales = sales,
            Key = text("integrityKey"),
            Login = answer("config.flashVars"),
            Settings = answer("config.game"),
            NewPlayer = answer("user.template"),
            Gifts = answer("gifts"),
            // All others are the same as those that the game has.
            File = path => path == "static_files.json" ? assets.Bytes("Embed/static_files") : null,
        };

        string answer(string name) => text("Dynamic/commands/" + name)[HashLength..];
        string text(string path) => assets.Text(path) ?? throw new FileNotFoundException($"The program has no {path}");
    }
}
