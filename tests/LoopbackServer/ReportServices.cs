using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.WebUtilities;

namespace GameServer;

/// <summary>What the game has reported to a service.</summary>
/// <param name="Kind">The last part of the address.</param>
/// <param name="Records">One or more, each with its number of the request if the service wants one.</param>
public sealed record Report(string Kind, IReadOnlyList<JsonObject> Records)
{
    public override string ToString() => $"{Kind}: {string.Join(' ', Records.Select(static record => record.ToJsonString()))}";
}

/// <summary>Stands for the services that collect reports, and looks whether they could read them.</summary>
public sealed class ReportServices(List<string> faults)
{
    public const string GameKey = "test-game", SecretKey = "test-secret", ApiKey = "test-api";

    const string Signed = "/v2/" + GameKey + "/", Plain = "/amplitude";
    const int MostAtOnce = 2;

    int _open;

    /// <summary>In their order.</summary>
    public List<Report> Received { get; } = [];

    public static bool IsReport(string path) => path.StartsWith("/v2/", StringComparison.Ordinal) || path == Plain;

    /// <summary>A request has come, and is open until <see cref="End"/>. The game promises only one of the services how many there are.</summary>
    /// <returns>None when it can't be read.</returns>
    public Report? Take(string path, IReadOnlyDictionary<string, string> headers, byte[] body)
    {
        if (path != Plain && ++_open > MostAtOnce) faults.Add($"{_open} reports at once");
        try
        {
            var report = path == Plain ? ReadForm(body) : ReadSigned(path, headers, body);
            Received.Add(report);
            return report;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            faults.Add($"A report to {path} can't be read: {e.Message}");
            return null;
        }
    }

    public void End(string path) => _open -= path == Plain ? 0 : 1;

    Report ReadSigned(string path, IReadOnlyDictionary<string, string> headers, byte[] body)
    {
        var signature = Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(SecretKey), body));
        Check(path.StartsWith(Signed, StringComparison.Ordinal), "the game's key");
        Check(headers.GetValueOrDefault("Authorization") == signature, "the signature");
        Check(headers.GetValueOrDefault("Content-Encoding") == "application/json", "the encoding");

        var kind = path.Split('/')[^1];
        var content = JsonNode.Parse(body);
        Check(kind switch { "init" => content is JsonObject, "events" => content is JsonArray, _ => false }, "the kind");
        List<JsonObject> records = content is JsonArray list ? [.. list.Select(static record => record!.AsObject())] : [content!.AsObject()];
        Check(records.Select(static record => record["rnd"]?.ToJsonString()).Distinct().Count() == 1 && records[0]["rnd"] != null, "the numbers");
        return new Report(kind, records);

        void Check(bool isRight, string what)
        {
            if (!isRight) faults.Add($"Wrong in a report to {path}: {what}");
        }
    }

    Report ReadForm(byte[] body)
    {
        var form = QueryHelpers.ParseQuery(Encoding.UTF8.GetString(body));
        if (!form.Keys.Order().SequenceEqual(["api_key", "event"])) faults.Add("Wrong fields in a report: " + string.Join(' ', form.Keys));
        return new Report(Plain[1..], [.. JsonNode.Parse(form["event"].ToString())!.AsArray().Select(static record => record!.AsObject())]);
    }
}
