using System.Text.Json.Nodes;

namespace GameServer;

/// <summary>What the game has sent.</summary>
public sealed class ServerRequest
{
    const string Batch = "commands";

    /// <summary>The address without the server.</summary>
    public required string Url { get; init; }

    /// <summary>The last part of the address: "commands" for a batch.</summary>
    public required string Name { get; init; }

    public required IReadOnlyDictionary<string, string> Form { get; init; }

    /// <summary>The files with their names, by their fields.</summary>
    public required IReadOnlyDictionary<string, (string Name, byte[] Content)> Files { get; init; }

    public required IReadOnlyDictionary<string, string> Headers { get; init; }

    /// <summary>The calls with their values, also when there is only one that came by itself.</summary>
    public required IReadOnlyList<JsonObject> Calls { get; init; }

    public bool IsBatch => Name == Batch;
    public IEnumerable<string> CallNames => Calls.Select(static call => call.Text("command"));

    /// <summary>The names of the calls, with a mark for those that came by themselves.</summary>
    public override string ToString() => IsBatch ? string.Join(' ', CallNames) : $"({Name})";

    /// <param name="url">Without the server.</param>
    public static ServerRequest Of(string url, IReadOnlyDictionary<string, string> form,
        IReadOnlyDictionary<string, (string Name, byte[] Content)>? files = null, IReadOnlyDictionary<string, string>? headers = null)
    {
        var name = url.Split('?')[0].Split('/')[^1];
        return new ServerRequest
        {
            Url = url,
            Name = name,
            Form = form,
            Files = files ?? new Dictionary<string, (string, byte[])>(),
            Headers = headers ?? new Dictionary<string, string>(),
            Calls = name == Batch ? ReadBatch(form) : [Single(name, form)],
        };
    }

    /// <param name="body">A form, as it comes in the body of a request.</param>
    internal static ServerRequest Of(string url, string body) => Of(url, body.Split('&', StringSplitOptions.RemoveEmptyEntries)
        .Select(static field => field.Split('=', 2)).ToDictionary(static field => Decode(field[0]), static field => Decode(field[^1])));

    static string Decode(string text) => Uri.UnescapeDataString(text.Replace('+', ' '));

    static List<JsonObject> ReadBatch(IReadOnlyDictionary<string, string> fields) =>
        [.. JsonNode.Parse(fields[Batch])!.AsArray().Select(static call => call!.AsObject())];

    static JsonObject Single(string name, IReadOnlyDictionary<string, string> fields)
    {
        var call = new JsonObject { ["command"] = name };
        foreach (var (key, value) in fields) call[key] = value;
        return call;
    }
}
