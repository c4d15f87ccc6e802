using System.Text.Json.Nodes;
using Platform;

namespace GameServer;

/// <summary>Asks the test store what it has sold, and to whom.</summary>
sealed class Sales
{
    readonly string? _file;

    /// <summary>Was done with before there was this server.</summary>
    readonly HashSet<string> _old;

    readonly Dictionary<string, string> _buyers = [];

    public Sales(string? file)
    {
        _file = file;
        _old = [.. Read().Where(static sale => sale.Flag("isConfirmed")).Select(static sale => sale.Text("receipt"))];
    }

    /// <summary>Receipts and items. A purchase belongs to the player who comes first after it: he has made it.</summary>
    public IEnumerable<(string Receipt, string Item)> Of(Player player)
    {
        foreach (var sale in Read())
        {
            var receipt = sale.Text("receipt");
            if (_old.Contains(receipt)) continue;
            _buyers.TryAdd(receipt, player.Id);
            if (_buyers[receipt] == player.Id) yield return (receipt, sale.Text("product").Split('.')[^1]);
        }
    }

    IEnumerable<JsonObject> Read() =>
        _file != null && SafeFile.Read(_file) is { } sales ? JsonNode.Parse(sales)!.AsArray().Select(static sale => sale!.AsObject()) : [];
}
