using pellatrove.misc;
using pellatrove.net;
using pellatrove.windows.gameChangeDialog;
using Xunit;

namespace pellatrove.domain;

public sealed class UserTests : PlayerTestBase
{
    const string PROGRESS = """
        {"locations":[{"location":1},{"location":2},{"location":1001},{"location":3}],
         "levels":[{"level":1,"completed":3,"star":3,"scores":100},{"level":2,"completed":1,"star":1,"scores":201},
                   {"level":3},{"level":4,"completed":1},{"level":10001,"completed":1,"star":3}]}
        """;

    [Fact]
    public void An_answer_changes_only_what_it_names()
    {
        var user = player("""
            {"currency":{"coins":10,"stars":7},"boosters":{"wand":3,"paw":2},"lives":{"lives":4,"maxLives":5},
             "specialOffer":[{"actionId":1,"itemId":"sale"}],"availableFirstPayMoves":true}
            """);
        listen(UserEvent.UPDATED);
        user.updateData(data("""{"currency":{"coins":50},"boosters":{"wand":1},"specialOffer":null,"removeFirstPayMoves":false}"""));

        Assert.Equal((50, 0), (user.currency.coins, user.currency.stars));
        Assert.Equal((1, 2, 4), (user.boosters.wand, user.boosters.paw, user.lives.lives));
        Assert.Null(user.specialOffer);
        Assert.False(user.availableFirstPayMoves);
        Assert.Equal([UserEvent.UPDATED], news);
    }

    [Fact]
    public void Values_of_another_kind_count_as_missing()
    {
        var user = player("""
            {"currency":"much","lives":{"lives":"a","maxLives":null,"livesRestored":"1767139200123"},"levels":{"level":1},
             "locations":[1],"quest":[],"chests":7,"specialOffer":{},"boosters":[],"adminRewards":{},"updates":"later","profileType":41}
            """);
        user.updateData(data("""{"levels":7,"locations":null,"billingAction":3,"quest":1,"chests":[],"bonusRewards":{},"ended":[]}"""));

        Assert.Equal((0, 0, 0, 1767139200123), (user.currency.coins, user.lives.lives, user.lives.maxLives, user.lives.livesRestored));
        Assert.Equal((41, 41), (user.profileType, user.shopProfileType));
        Assert.Equal((0, 0, false), (user.levels.Count, user.locations.Count, user.chests.available));
    }

    [Fact]
    public void A_result_goes_into_the_record_that_others_hold()
    {
        var user = player(PROGRESS);
        listen("openLevel");
        var third = user.findLevel(3)!;
        third.indexByBoosters = 0;
        Assert.False(third.canSimplificationByBoosters);

        user.updateData(data("""{"ended":{"level":3,"completed":1,"star":2}}"""));
        Assert.Equal((1, 2, -1, true), (third.completedCnt, third.star, third.indexByBoosters, third.canSimplificationByBoosters));
        Assert.Same(third, user.addLevel(data("""{"level":3}""")));
        Assert.Equal(2, third.star);
        Assert.Empty(news);

        Assert.Equal(5, user.addLevel(data("""{"level":5}"""))!.level);
        Assert.Equal(["openLevel"], news);
    }

    [Fact]
    public void The_next_level_is_the_first_that_is_not_won()
    {
        var user = player(PROGRESS);
        Assert.Equal((2, 3, 1001), (user.findLastOpenedLocation(), user.findLastOpenedLocation(allowNonExists: true), user.findLastOpenedLocation(isBonus: true)));
        Assert.Equal((3, 11, 10002), (user.findLastLevelOnLocation(1), user.findLastLevel(), user.findLastLevelOnLocation(1001)));
        Assert.Equal((7, 150), (user.starsCount(), user.avgScore()));
        Assert.Equal((1, 1, 0), (user.findFistOpenedBonusLocation(), user.findBonusLocationWhichHaveMaxWinLevels(), user.findBonusLocationWhichNeedMinStarsForOpen()));

        user.updateData(data("""{"ended":{"level":10002,"completed":1,"star":1}}"""));
        Assert.Equal((0, 0, 1), (user.findFistOpenedBonusLocation(), user.findBonusLocationWhichHaveMaxWinLevels(), user.findBonusLocationWhichNeedMinStarsForOpen()));

        Assert.Equal((0, 0, 0), (player("{}").findLastLevel(), repository.user.starsCount(), repository.user.avgScore()));
    }

    [Fact]
    public void What_is_held_back_comes_when_the_dialog_closes()
    {
        var user = player("""{"currency":{"coins":1},"updates":{"currency":{"coins":2}}}""");
        Assert.Equal(2, user.currency.coins);

        user.updateData(data("""{"updates":{"currency":{"coins":3}}}"""));
        Assert.Equal(2, user.currency.coins);
        user.updateUserIfNeed();
        Assert.Equal(3, user.currency.coins);
        user.updateData(data("""{"currency":{"coins":4}}"""));
        user.updateUserIfNeed();
        Assert.Equal(4, user.currency.coins);
    }

    [Fact]
    public void The_first_lost_lives_are_remembered()
    {
        var user = player("""{"lives":{"lives":5,"maxLives":5}}""");
        user.setLoseLifeInfo(11);
        Assert.Equal((11, 0, 0), (user.levelFirstLifeLost, user.levelFirstAllLivesLost, user.levelFirstTotalDie));

        user.lives.parse(data("""{"lives":1,"maxLives":5}"""));
        user.setLoseLifeInfo(12);
        user.setLoseLifeInfo(20);
        Assert.Equal((11, 12, 12), (user.levelFirstLifeLost, user.levelFirstAllLivesLost, user.levelFirstTotalDie));
    }

    [Theory]
    [InlineData(1, 0, 0, "", true)]
    [InlineData(1, 0, 1, "", false)]
    [InlineData(211, 0, 0, "", false)]
    [InlineData(211, 3, 0, "", true)]
    [InlineData(211, 0, 0, "from_game_change_dialog", true)]
    public void Other_games_are_shown_to_those_without_lives(int type, int daysLater, int lives, string referrer, bool expected)
    {
        ApplicationConfig.getInstance().init(new ValueMap { ["ref"] = referrer, ["relativeGames"] = """{"a":{"enabled":true},"b":7}""" });
        var user = player($$$"""{"profileType":{{{type}}},"lives":{"lives":{{{lives}}}}}""");
        clock.now = clock.now.AddDays(daysLater);

        GameChangeDialog.showTimesDict = null;
        ApiConnector.getInstance().updateMode(ApiConnector.OFFLINE);
        Assert.False(user.canOpenChangeWindow());
        ApiConnector.getInstance().updateMode(ApiConnector.ONLINE);
        Assert.Equal(expected, user.canOpenChangeWindow());
        GameChangeDialog.showTimesDict = new() { ["a"] = 1 };
        Assert.False(user.canOpenChangeWindow());
        GameChangeDialog.showTimesDict = null;
    }

    [Fact]
    public void A_film_for_a_life_is_for_those_who_miss_one()
    {
        ApplicationConfig.getInstance().init(new ValueMap { ["advideoBanner"] = true, ["userId"] = "7" });
        repository.setGameConfig(data("""{"videoLifeShowTimesPerSession":2}"""));
        var user = player("""{"lives":{"lives":4,"maxLives":5}}""");
        repository.buyLivesByVideo = 2;
        Assert.True(user.canSeeVideoAdvForLife);
        repository.buyLivesByVideo = 3;
        Assert.False(user.canSeeVideoAdvForLife);
    }

    [Fact]
    public void A_chest_that_the_shop_does_not_know_ends_the_event()
    {
        const string CHEST = """{"itemId":"sale","level":5,"canClaimReward":true},{"itemId":"sale","level":5,"stage":2}""";
        var now = repository.timeUtil.serverTimeMs;
        var chests = player($$$"""{"chests":{"actionId":3,"actionType":"EasterChest","expires":{{{now + 1000}}},"items":[{{{CHEST}}}]}}""").chests;
        Assert.True(chests is { available: true, isEaster: true });
        Assert.Equal((0, 2), (chests.getRewardForLevel(5)!.stage, chests.getRewardForLevel(5, excludeCanClaim: true)!.stage));
        clock.now = clock.now.AddSeconds(1);
        Assert.False(chests.available);

        chests.parse(data($$$"""{"actionId":3,"items":[{{{CHEST}}},{"itemId":"unknown"}]}"""));
        Assert.Equal((0, "Undefined", false), (chests.actionId, chests.actionType, chests.hasOffer));
        Assert.Null(chests.getRewardsCanClaim());
    }
}
