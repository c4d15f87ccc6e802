using dorrel.console;
using GameServer;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>How calls come to the server.</summary>
public sealed class ServerCallsTests : ServerTestBase
{
    public ServerCallsTests()
    {
        boot();
        received();
    }

    [Fact]
    public void A_call_that_needs_the_server_takes_along_what_the_game_has_answered()
    {
        var isAnswered = false;
        connector.call(Methods.makeUserSetLanguage("de"), _ => isAnswered = true);
        seconds(FRAME);
        Assert.True(isAnswered);
        known.Gifts.Send(JsonValues.Parse("""{"mailId":7,"giftType":"coins","count":5}"""));
        Assert.Equal(25, answerTo(Methods.makeMailTake(7, "123", "9")).part("response")!.part("currency")!.integer("coins"));

        var request = Assert.Single(server.Requests);
        Assert.StartsWith("/m3api/api/commands?commands=user.setLanguage,mail.take&token=t", request.Url);
        Assert.Equal(
            """[{"lang":"de", "command":"user.setLanguage"}, {"mailId":7, "friendId":"123", "friendDbId":"9", "command":"mail.take"}]""",
            request.Form["commands"]);
        Assert.Equal(25, store.user.getCurrency().integer("coins"));
    }

    [Fact]
    public void Each_kind_of_call_has_its_own_way()
    {
        // What the game answers is reported soon.
        answerTo(new MethodLevelBegin(1, 0, addLevel: false, sendLevel: false));
        answerTo(new MethodLevelBooster(1, "wand", delayed: false));
        answerTo(Methods.makeLevelClose(1));
        answerTo(Methods.makeLocationCatShowed(1));
        Assert.Equal("", received());
        seconds(4.1);
        Assert.Equal("level.begin level.booster level.close location.catShowed", received());
        Assert.Equal(2, known.Boosters.Integer("wand"));

        // While a call waits for the next batch, the game answers none itself: the server gets them in their order.
        connector.call(Methods.makeGameConfig());
        seconds(FRAME);
        Assert.True(answerTo(new MethodLevelBooster(1, "wand", delayed: false)).ContainsKey("serverTime"));
        Assert.Equal("config.game level.booster", received());

        // Some go alone, after those that were made before.
        connector.call(Methods.makeUserSetLanguage("de"));
        seconds(FRAME);
        answerTo(Methods.setOffer("ComebackOffer", 0, 2, 0));
        Assert.Equal(["lang", "command"], server.Requests[0].Calls[0].Select(static field => field.Key));
        Assert.Equal(["token", "time", "offerType", "userProfile"], server.Requests[1].Form.Keys);
        Assert.Equal("1", server.Requests[1].Headers["X-M3ClientBundleVersion"]);
        Assert.Equal("user.setLanguage | (user.setOffer)", received());

        // Some need not go at all.
        Assert.Empty(answerTo(new MethodUserSync(false)).part("response")!);
        Assert.Empty(answerTo(Methods.makeFriendsTop("FB", [])).part("response")!.items("friends")!);
        seconds(5);
        Assert.Equal("", received());
    }

    /// <summary>The game's coins take the place of the server's, which hold what never came.</summary>
    [Fact]
    public void A_gift_that_gets_lost_on_its_way_can_be_taken_again()
    {
        known.Gifts.Send(JsonValues.Parse("""{"mailId":7,"giftType":"coins","count":5}"""));
        foreach (var (method, coins) in new (Func<Method>, int)[]
            { (static () => Methods.makeMailTake(7, "123", "9"), 25), (Methods.makeClaimDailyBonusReward, 32) })
        {
            server.Upset(method().method, Mishap.CutAfter);
            Assert.False(answerTo(method()).ContainsKey("response"));
            until(static () => connector.online && !store.sync.needSync);
            repository.user.updateData(answerTo(method()).part("response"));
            Assert.Equal((coins, coins), (known.Currency.Integer("coins"), repository.user.currency.coins));
        }
        Assert.Empty(known.Gifts.Mails);
        Assert.Equal(-1, answerTo(Methods.makeGetDailyBonusInfo()).part("response")!.integer("current"));
    }

    [Fact]
    public void Developers_change_what_the_server_knows_of_them()
    {
        Assert.Equal(14, answerTo(Methods.makeOpenLevel(14)).part("response")!.part("openedLv")!.integer("level"));
        Assert.False(answerTo(Methods.makeOpenLevel(5000)).ContainsKey("response"));
        answerTo(Methods.makeClaimDailyBonusReward());
        Assert.True(answerTo(Methods.setOffer("daily_bonus", 0, 0, 1)).part("response")!.flag("completed"));
        Assert.Equal(0, answerTo(Methods.makeGetDailyBonusInfo()).part("response")!.integer("current"));
        Assert.False(answerTo(Methods.setOffer("first_payment", 1, 0, 0)).part("response")!.flag("completed"));

        Assert.False(answerTo(Methods.copyUser("nobody", null)).ContainsKey("response"));
        Assert.Equal([1, 14], known.Levels.Select(static level => level.Integer("level")));
        answerTo(Methods.makeUserWipe(null, ""));
        Assert.Equal([1], known.Levels.Select(static level => level.Integer("level")));
    }

    [Fact]
    public void Nothing_is_sold_for_coins_that_the_server_does_not_know()
    {
        known.Currency["coins"] = 14;
        Assert.Null(answerTo(Methods.makeBuyItem("b_wand_3", "map_state", 0, 1, 1))["response"]);
        Assert.Equal((14, 3), (known.Currency.Integer("coins"), known.Boosters.Integer("wand")));
    }

    /// <summary>After a change of the settings the next calls wait for the server, and some levels have their text from it. It keeps the life back, and the game must do so too.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_that_the_server_begins_costs_a_life_like_others(bool isTextAsked)
    {
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        boot();
        if (!isTextAsked) connector.call(Methods.setPushNotifSettings(false));
        seconds(FRAME);
        answerTo(new MethodLevelBegin(12, 0, addLevel: false, sendLevel: isTextAsked));
        Assert.Equal(4, answerTo(Methods.makeLevelClose(12)).part("response")!.part("lives")!.integer("lives"));
        seconds(5);
        Assert.Equal((4, 1), (known.Lives.Integer("lives"), store.levels.findLevel(12)!.integer("attempts")));
    }

    [Fact]
    public void Each_half_hour_gives_one_life_back()
    {
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        for (var lost = 0; lost < 3; lost++) playOnline(12, won: false);
        clock.now = clock.now.AddMinutes(31);
        for (var start = 0; start < 2; start++)
        {
            boot();
            Assert.Equal(3, repository.user.lives.lives);
        }
    }

    /// <summary>The life is lost when the program ends, and the others come back after that.</summary>
    [Fact]
    public void Lives_come_back_after_a_level_that_was_left_with_the_program()
    {
        for (var level = 1; level <= 11; level++) playOnline(level, won: true);
        for (var lost = 0; lost < 4; lost++) playOnline(12, won: false);
        answerTo(new MethodLevelBegin(12, 0, addLevel: false, sendLevel: false));
        seconds(5);
        clock.now = clock.now.AddHours(10);
        boot();
        Assert.Equal(5, repository.user.lives.lives);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_log_travels_as_a_file_and_past_all_others(bool immediately)
    {
        Cc.file = new Log();
        try
        {
            server.Upset("user.getCustomParams", Mishap.Late);
            connector.call(Methods.makeUserUpdate());
            seconds(1);
            var log = new MethodSendDeviceLog("support");
            if (immediately) connector.callImmediately(log);
            else connector.call(log);
            seconds(1);
            Assert.Equal(immediately ? "user.getCustomParams | (device.log)" : "user.getCustomParams", string.Join(" | ", server.Requests));

            server.GoOn();
            seconds(1);
            var request = server.Requests[1];
            Assert.Equal("log.zip", request.Files["log"].Name);
            Assert.Equal([1, 2], request.Files["log"].Content);
            Assert.Equal(["token", "time", "socialId", "deviceId", "type", "version"], request.Form.Keys);
            Assert.DoesNotContain(request.Headers.Keys, static name => name.StartsWith("X-"));
        }
        finally
        {
            Cc.file = null;
        }
    }

    /// <summary>Only the server itself can say that it has the log of an error. Until then the next start brings it again.</summary>
    [Theory]
    [InlineData(Mishap.None, false)]
    [InlineData(Mishap.WebPage, true)]
    [InlineData(Mishap.Error, true)]
    [InlineData(Mishap.CutBefore, true)]
    public void The_log_of_an_error_is_kept_until_the_server_has_it(Mishap mishap, bool isKept)
    {
        FileLogExtension.instance.init();
        try
        {
            server.Upset("device.log", mishap);
            JSCallbackManagerNative.sendLog("err");
            Assert.True(NativeAppHelper.hasOldLog());
            seconds(1);
            Assert.Equal("(device.log)", received());
            Assert.Equal(isKept, NativeAppHelper.hasOldLog());

            boot();
            seconds(5);
            Assert.Equal(isKept, received().Contains("(device.log)"));
            Assert.False(NativeAppHelper.hasOldLog());
        }
        finally
        {
            Cc.file = null;
        }
    }

    /// <summary>The token and the key are masked by those who write the log, and this one keeps it as it is.</summary>
    sealed class Log : ILogFile
    {
        public void handleCcLog(string? channel, object?[] values) => Host.Log.Write(LogKind.Info, Secrets.mask(string.Join(' ', values)));
        public string getAllLog() => "";
        public byte[]? getAllLogBinary(bool isError) => [1, 2];
    }
}
