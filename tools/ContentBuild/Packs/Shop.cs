using System.Globalization;
using System.IO;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuild.Packs;

/// <summary>The items of the game's shop: whether each can be sold, and what the test store asks for those that cost money.</summary>
sealed class Shop(string root, IReadOnlyDictionary<string, string> texts)
{
    const string Prices = "testStore.json";

    /// <summary>What these bring costs a film or a friend's help, lies in a chest on the road, or is a present.</summary>
    static readonly string[] _free = ["_video", "_ask", "_chest", "_present"];

    readonly string _settings = Path.Combine(root, "answers", "config.game.json"), _start = Path.Combine(root, "answers", "config.flashVars.json");

    readonly string _gifts = Path.Combine(root, "answers", "gifts.json");

    IEnumerable<JsonObject> Items => !File.Exists(_settings) ? [] : Answer(_settings)["billingItems"]?.AsArray().Select(static item => item!.AsObject()) ?? [];

    public IEnumerable<Product> Products() =>
        File.Exists(_settings) && File.Exists(_start) ? [Product.Plain(Prices, [_settings, _start, Path.Combine(root, "texts", "en.json")], PriceList)] : [];

    public IEnumerable<string> Faults()
    {
        foreach (var item in Items)
        {
            var name = (string?)item["name"] ?? "an item without a name";
            if (RewardsOf(item) is not { Length: > 0 })
                yield return $"{_settings}: {name} gives nothing that can be read";
            if (Number(item, "priceCoins") + Number(item, "priceFb") == 0 && !_free.Any(name.Contains))
                yield return $"{_settings}: {name} has no price";
        }
        foreach (var item in Given().Except(Items.Select(static item => (string?)item["name"])))
            yield return $"{_gifts}: the shop has no {item}";
    }

    /// <summary>The items that lie in chests and presents, or are on sale.</summary>
    IEnumerable<string> Given()
    {
        if (!File.Exists(_gifts))
            return [];
        var gifts = Answer(_gifts);
        JsonNode?[] lists = [gifts["comeback"], gifts["sales"], gifts["event"]?["chests"]];
        return lists.OfType<JsonArray>().SelectMany(static list => list).Select(static gift => gift?["item"]).Append(gifts["comebackSale"])
            .OfType<JsonNode>().Select(static item => (string)item!);
    }

    byte[] PriceList()
    {
        var game = (string)Answer(_start)["appId"]!;
        return JsonSerializer.SerializeToUtf8Bytes(Items.SelectMany(item => ProductsOf(item, game)), JsonFile.Plain);
    }

    IEnumerable<object> ProductsOf(JsonObject item, string game)
    {
        var (id, title) = ($"{game}.{item["name"]}", string.Join(" + ", RewardsOf(item)!.Select(Describe)));
        if (Number(item, "priceFb") is > 0 and var cents)
            yield return ProductOf(id, cents, isForSale: true);
        // It only shows the price before the sale.
        if (Number(item, "priceFbOld") is > 0 and var old)
            yield return ProductOf(id + "_oldprice", old, isForSale: false);

        object ProductOf(string product, int price, bool isForSale) => new
        {
            id = product,
            title,
            price = price / 100m,
            priceText = string.Create(CultureInfo.InvariantCulture, $"${price / 100m:0.00}"),
            currency = "USD",
            isForSale,
        };
    }

    /// <summary>As the game does it; lives without end count in hours.</summary>
    string Describe(JsonObject reward)
    {
        var (name, count) = ((string)reward["name"]!, (double)reward["count"]!);
        return texts.GetValueOrDefault($"bill_{name}_title", name)
            .Replace("{{" + name + "}}", (name == "unlimitedLives" ? count / 3600 : count).ToString(CultureInfo.InvariantCulture));
    }

    static int Number(JsonObject item, string key) => (int?)item[key] ?? 0;

    /// <summary>They stand as a text within the text.</summary>
    static JsonObject[]? RewardsOf(JsonObject item)
    {
        try
        {
            return JsonNode.Parse((string?)item["rewards"] ?? "[]")?.AsArray().Select(static reward => reward!.AsObject()).ToArray();
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    static JsonNode Answer(string file) =>
        JsonFile.Read<JsonNode>(file)["response"] ?? throw new ContentException(file, "has no \"response\"");
}
