using System.Text;
using System.Text.Json.Nodes;
using Xunit;

namespace ContentBuild.Packs;

public class ShopTests
{
    static readonly Dictionary<string, string> _texts = new() { ["bill_coins_title"] = "Coins x{{coins}}" };

    [Theory]
    [InlineData(""" "priceCoins": 5, "rewards": "[{\"name\":\"wand\",\"count\":3}]" """, null)]
    [InlineData(""" "rewards": "[{\"name\":\"wand\",\"count\":3}]" """, "has no price")]
    [InlineData(""" "priceCoins": 5, "rewards": "[{" """, "gives nothing that can be read")]
    [InlineData(""" "priceCoins": 5 """, "gives nothing that can be read")]
    public void Nothing_is_given_away_and_nothing_sold_for_nothing(string item, string? fault)
    {
        using var content = new SmallContent();
        content.Put("answers/config.game.json", $$"""{"response": {"billingItems": [{"name": "pack", {{item}} }]} }""");
        var faults = new Shop(content.Sources, _texts).Faults().ToList();
        if (fault == null) Assert.Empty(faults);
        else Assert.EndsWith("pack " + fault, Assert.Single(faults));
    }

    [Fact]
    public void The_test_store_asks_what_the_items_cost()
    {
        using var content = new SmallContent();
        content.Put("answers/config.flashVars.json", """{"response": {"appId": "cats"}}""");
        content.Put("answers/config.game.json", """
            {"response": {"billingItems": [
             {"name": "coins", "priceFb": 499, "priceFbOld": 1000, "rewards": "[{\"name\":\"coins\",\"count\":550}]"}, {"name": "wand", "priceCoins": 5}]}}
            """);
        var prices = JsonNode.Parse(Encoding.UTF8.GetString(new Shop(content.Sources, _texts).Products().Single().Make().Single().Bytes))!.AsArray();
        Assert.Equal(["cats.coins Coins x550 $4.99 true", "cats.coins_oldprice Coins x550 $10.00 false"],
            prices.Select(static p => $"{p!["id"]} {p["title"]} {p["priceText"]} {p["isForSale"]}"));
    }
}
