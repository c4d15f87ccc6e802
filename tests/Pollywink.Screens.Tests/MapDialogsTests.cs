using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.windows.dialogManager;
using Platform;
using Xunit;

namespace Pollywink.Tests.state;

public class MapDialogsTests
{
    /// <summary>Everything wants the player's time at once. Each visit to the map brings one thing of it, then the next level.</summary>
    [Fact]
    public void AVisitAsksForOneThing()
    {
        using var game = new PlayedGame(clock: TimeProvider.System, hasStore: true);
        game.setProgress([.. Enumerable.Repeat(3, 13), 0], new ValueMap
        {
            ["rateDialogEnabled"] = true,
            ["billingAction"] = new ValueMap
            {
                ["actionId"] = 1.0, ["actionType"] = "Universal", ["itemId"] = "sale_universal", ["expires"] = TimeUtil.localTime + 900_000,
            },
            ["chests"] = new ValueMap
            {
                ["actionId"] = 1.0, ["actionType"] = "SpringChest",
                ["items"] = new List<object?> { new ValueMap { ["itemId"] = "b_paw_1", ["level"] = 15.0, ["stage"] = 1.0 } },
            },
        }, 1, 2);
        SocialApi.getInstance().initBilling();
        game.waitUntil(SocialApi.getInstance().isBillingReady);
        MailManager.getInstance().list.Add(new MailData());
        var player = Repository.getInstance().user;
        player.lives.showUnlimitedExpired = true;

        // At the first start nobody is asked for stars.
        SessionsCounter.appStarted();
        setStarts(2);
        foreach (var dialogs in new[]
        {
            $"{DialogList.DAILY_BONUS_DIALOG} {DialogList.UNIVERSAL_ACTION_DIALOG}", DialogList.UNLIMITED_LIVES_EXPIRED_DIALOG,
            DialogList.APP_RATE_DIALOG, DialogList.EVENT_CALL_DIALOG, DialogList.MAIL_DIALOG, "",
        }) Assert.Equal(dialogs, visit(game));
        setStarts(1);

        // Who has lost and can't pay for more moves is shown what costs less.
        player.currency.coins = 8;
        Assert.Equal(DialogList.UNIVERSAL_ACTION_DIALOG, visit(game, LevelResultDO.LOSE_RESULT));
        player.currency.coins = 9;
        Assert.Equal("", visit(game, LevelResultDO.LOSE_RESULT));
        Assert.Empty(Host.Faults);

        static void setStarts(int count) => typeof(SessionsCounter).GetProperty(nameof(SessionsCounter.value))!.SetValue(null, count);
    }

    /// <summary>Comes to the map from a level, and closes what opens.</summary>
    /// <returns>The dialogs before that of the next level.</returns>
    static string visit(PlayedGame game, string result = LevelResultDO.WIN_RESULT)
    {
        game.win(13);
        Repository.getInstance().levelResult.result = result;
        var before = game.dialogs.Count();
        game.openMap(2);
        game.waitUntil(() =>
        {
            Repository.getInstance().dialogManager.onEscapeButtonClicked();
            return game.dialogs.Skip(before).LastOrDefault() == DialogList.GAME_START;
        });
        return string.Join(' ', game.dialogs.Skip(before).SkipLast(1));
    }
}
