using pellatrove.misc;
using Xunit;

namespace pellatrove.domain;

public sealed class RepositoryTests : PlayerTestBase
{
    [Fact]
    public void A_new_profile_is_announced_when_it_can_be_asked()
    {
        player("""{"currency":{"coins":1}}""");
        var shown = 0;
        repository.addEventListener(UserEvent.UPDATED, _ => shown = repository.user.currency.coins);
        player("""{"currency":{"coins":2},"counters":{"mailSent":1}}""");
        Assert.Equal(2, shown);
    }

    [Fact]
    public void Boosters_come_with_won_levels()
    {
        Assert.Equal(["wand", "move", "paw"], repository.getLockBoosters());

        player("""{"locations":[{"location":1}],"levels":[{"level":8,"completed":1},{"level":11,"completed":2}]}""");
        Assert.Empty(repository.getLockBoosters());
        Assert.Equal(("wand", null), (repository.unlockBoosterOnCurrentLevel(8), repository.unlockBoosterOnCurrentLevel(11)));
        Assert.Equal("wand", repository.getNextUnLockBooster());

        player("""{"locations":[{"location":2}]}""");
        Assert.Equal("move", repository.getNextUnLockBooster());
    }

    [Fact]
    public void An_unreadable_configuration_leaves_the_old_one()
    {
        repository.setGameConfig(data("""{"restoreDelaySec":1800}"""));
        Assert.ThrowsAny<Exception>(() => repository.setGameConfig(data("""{"restoreDelaySec":1,"languages":7}""")));
        Assert.Equal(1800, repository.gameConfig.restoreDelaySec);
    }

    [Theory]
    [InlineData("""{"userPrototype":[{"startCoins":100,"boosters":"[{\"name\":\"paw\",\"count\":2}]"}]}""", 100)]
    [InlineData("""{"userPrototype":[{"startCoins":100}],"firstFBConnectFromMobileReward":""}""", 0)]
    [InlineData("""
        {"firstFBConnectFromMobileReward":"[{\"name\":\"coins\",\"count\":50},{\"name\":\"wand\",\"count\":3},{\"name\":\"coins\",\"count\":12.9}]"}
        """, 62)]
    public void The_first_login_brings_coins(string config, int coins)
    {
        repository.setGameConfig(data(config));
        Assert.Equal(coins, repository.gameConfig.rewardsForFacebookLogin);
    }

    [Fact]
    public void A_location_without_speech_gets_that_of_another()
    {
        repository.setGameConfig(data("""
            {"actorSpeech":[{"id":1,"location":5,"testAB":2},{"id":2,"location":7},{"id":3,"location":0},{"id":4,"location":6,
              "data":{"speak":[{"type":2,"textId":"a"}],"dishs":[1]}}]}
            """));
        Assert.Equal((1, 4, 3, 4), (speech(1, 5, 2), speech(1, 6, 0), speech(11, 8, 0), speech(1, 8, 0)));
        Assert.Equal("""{"speak":[{"type":2,"subType":0,"textId":"a","delay":0}],"dishs":[1]}""",
            repository.getSpeakData(1, 6, 0)!.speakDataJson()!.Replace(" ", ""));

        int speech(int level, int location, int group) => repository.getSpeakData(level, location, group)!.id;
    }

    [Fact]
    public void A_story_is_told_level_by_level()
    {
        repository.setGameConfig(data("""
            {"locations":[{"location":1,"levelBegin":1,"levelEnd":3,"exist":true}],
             "storyTexts":[{"level":"3","trigger":"level_start","translationId":"d"},{"level":1,"trigger":"level_start","translationId":"a"},
              {"level":1,"trigger":"level_start","translationId":"c"},{"level":1,"trigger":"level_complete","translationId":"b","data":{"title":"t"}}],
             "cookbook":[{"page":"3","level":9},{"page":1,"level":4},{"page":2,"level":7}]}
            """));
        var config = repository.gameConfig;
        Assert.Equal(["b", "c", "d"], config.storyTexts.getStoryLine(1)!.ConvertAll(item => item.text));
        Assert.Equal("t", config.storyTexts.getLevelCompleteScenario(1)!.title);
        Assert.Equal([1, 2, 3], config.cookBook.listData.ConvertAll(recipe => recipe.page));
        Assert.Equal(4, config.cookBook.firstRecipeLevel);
    }

    [Fact]
    public void Reports_say_where_the_player_is()
    {
        repository.selectedLevel = "lvl7";
        Assert.Equal("lvl7", JsonExtension.jsonToDictionary(repository.getAboutData())!["level"]);
    }

    [Fact]
    public void A_letter_box_can_differ_between_groups()
    {
        const string BOX = """{"0":{"needStars":5,"rewards":[{"name":"coins","count":2}]},"3":{"needStars":7}}""";
        ApplicationConfig.getInstance().init(new ValueMap { ["testAB"] = 3.0 });
        Assert.Equal((7, false), (new mails.MailBoxInfo(BOX).needStars, new mails.MailBoxInfo(BOX).hasRewards));
        ApplicationConfig.getInstance().init(new ValueMap { ["testAB"] = 4.0 });
        Assert.Equal((5, true), (new mails.MailBoxInfo(BOX).needStars, new mails.MailBoxInfo(BOX).hasRewards));
        Assert.Equal(0, new mails.MailBoxInfo("no box").needStars);
    }
}
