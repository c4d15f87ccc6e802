/*
 * Feeds small lists of goods to the catalogue of the test player and checks which of them are
 * offered, at what price and with which count. The tests parse first and then ask by name or by
 * group, so each of them sees only the goods it wrote itself.
 */
using pellatrove.misc;
using pellatrove.social;
using Xunit;

namespace pellatrove.domain;

public sealed class BillingItemManagerTests : PlayerTestBase
{
    static BillingItemManager catalogue => repository.billingItemManager;

    /// <summary>
    /// Only the nearest kind is shown, not all that fit: test 3 with profile 2 would fit each shop
    /// item, but gets just "both". Next comes the profile, then the test, and goods without a group
    /// are left for those whom nothing else fits, in the order of the list.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "both")]
    [InlineData(4, 2, "profile")]
    [InlineData(3, 7, "test")]
    [InlineData(4, 7, "all all2")]
    public void Players_see_the_shop_that_is_nearest_to_their_groups(int test, int profile, string expected)
    {
        parse("""
            [{"name":"all","isShopItem":true},{"name":"test","isShopItem":true,"testAB":3},{"name":"profile","isShopItem":true,"profileGroup":2},
             {"name":"both","isShopItem":true,"testAB":3,"profileGroup":2},{"name":"all2","isShopItem":true},{"name":"hidden"}]
            """);
        Assert.Equal(expected, string.Join(' ', catalogue.getShopCoins("FB", test, "USD", profile).Select(static item => item.nameItem)));
    }

    [Fact]
    public void What_would_take_coins_and_give_nothing_is_not_for_sale()
    {
        // One good item among four bad ones: a bare number, rewards that break off, a reward that
        // isn't an object, and an item without a name. Each is dropped by itself and doesn't stop
        // the parsing.
        parse("""[5,{"name":"a","priceCoins":1,"rewards":"[{"},{"name":"b","rewards":"[7]"},{"priceCoins":1},{"name":"c","rewards":"[{\"name\":\"coins\",\"count\":5}]"}]""");
        Assert.Equal("c", Assert.Single(catalogue.getBonusMovesInfo("a", "")).nameItem);
    }

    /// <summary>
    /// 199 stands for cents and gives 1.99 without a rate. The euro stays at 1.99 in spite of its
    /// rate of 9, while the yen is converted: 199 times 1.5 is 298.5, told as 299.
    /// </summary>
    [Theory]
    [InlineData("{}", 1.99)]
    [InlineData("""{"user_currency":"EUR","currency_offset":100,"usd_exchange_inverse":9}""", 1.99)]
    [InlineData("""{"user_currency":"JPY","currency_offset":1,"usd_exchange_inverse":1.5}""", 299)]
    public void Money_prices_follow_the_player_s_currency(string rate, float expected)
    {
        repository.setSocialUser(new SocialUser { exchangeRate = new ExchangeRate(rate == "{}" ? null : data(rate)) });
        parse("""[{"name":"pack","priceFb":199,"priceCoins":5},{"name":"wand","priceCoins":5}]""");
        // The pack has both prices and the money price wins; the wand has none in money and keeps
        // its 5 coins.
        Assert.Equal((expected, 5f), (catalogue.getItemById("pack")!.price, catalogue.getItemById("wand")!.price));
    }

    /// <summary>
    /// The coins are found behind another reward in coins_1. A name with coins but no such reward
    /// gives 0, and so does "gift", although it brings 100 coins.
    /// </summary>
    [Theory]
    [InlineData("coins_1", """[{"name":"Life","count":2},{"name":"coins","count":100,"extraCount":20}]""", 100, 20)]
    [InlineData("coins_life", """[{"name":"Life","count":2}]""", 0, 0)]
    [InlineData("gift", """[{"name":"coins","count":100}]""", 0, 0)]
    public void The_name_says_which_reward_counts(string name, string rewards, int count, int extra)
    {
        // The rewards are JSON inside a string, so the item is built by hand and needs no escaped
        // quotes.
        catalogue.parse([new ValueMap { ["name"] = name, ["rewards"] = rewards }]);
        Assert.Equal((count, extra), (catalogue.getItemById(name)!.count, catalogue.getItemById(name)!.extraCount));
    }

    static void parse(string items) => catalogue.parse(JsonExtension.jsonToArray(items));
}
