using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;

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

    internal static async Task<ServerRequest> Read(HttpRequest request)
    {
        var form = request.HasFormContentType ? await request.ReadFormAsync() : FormCollection.Empty;
        var fields = form.ToDictionary(static field => field.Key, static field => field.Value.ToString());
        var name = request.Path.Value!.Split('/')[^1];
        return new ServerRequest
        {
            Url = request.Path + request.QueryString.ToString(),
            Name = name,
            Form = fields,
            Files = form.Files.ToDictionary(static file => file.Name, static file => (file.FileName, Read(file))),
            Headers = request.Headers.ToDictionary(static h => h.Key, static h => h.Value.ToString(), StringComparer.OrdinalIgnoreCase),
            Calls = name == Batch ? ReadBatch(fields) : [Single(name, fields)],
        };
    }

    static List<JsonObject> ReadBatch(Dictionary<string, string> fields) =>
        [.. JsonNode.Parse(fields[Batch])!.AsArray().Select(static call => call!.AsObject())];

    static JsonObject Single(string name, Dictionary<string, string> fields)
    {
        var call = new JsonObject { ["command"] = name };
        foreach (var (key, value) in fields) call[key] = value;
        return call;
    }

    static byte[] Read(IFormFile file)
    {
        var content = new MemoryStream();
        file.CopyTo(content);
        return content.ToArray();
    }
}
