/*
 * Brings a level to its last move and checks both ways out of the lose dialog: buying moves, or
 * giving up and trying again. The nested Level wraps a StartedGame, forces the moves to run out
 * and can make the level refuse bought moves; the nested Shop replaces billing with an immediate
 * sale for coins. Both tests first reach the dialog through playLastMove, which returns when the
 * dialog exists, though it may still be opening.
 */
using System;
using injection;
using pellatrove.billing;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.windows.dialogManager;
using Platform;
using Pollywink.Tests.state;
using vantex.events;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>A level without moves goes on when the player buys some, and can be tried again when not.</summary>
public class LostLevelTests
{
    [Fact]
    public void Moves_are_paid_once_also_when_the_level_refuses_them_at_first()
    {
        using var game = new StartedGame(opensDialogs: true);
        Repository.getInstance().billingItemManager.parse([new ValueMap
        {
            ["id"] = 1.0, ["name"] = "bonusMoves_lot1", ["priceCoins"] = 9.0,
            ["rewards"] = """[{"name":"bonusMoves","count":1,"movesCount":5}]""",
        }]);
        // Purchases now end in Shop: 9 of the player's 100 coins go, one bonusMoves comes, and
        // success is reported within the same call.
        game.windows.injector.MapValue(typeof(BillingApi), new Shop());
        var user = Repository.getInstance().user;
        game.play(1);
        var level = new Level(game) { refuses = true };

        level.playLastMove();
        Assert.Equal(DialogList.GAME_LOSE, game.windows.currentWindow()!.getName());

        level.pressOffer();
        // Paid but refused: the coins are gone, the bonusMoves is still in the player's hands, and
        // the level has no moves left.
        Assert.Equal((91, 1, 0), (user.currency.coins, user.boosters.bonusMoves, level.moves));
        level.refuses = false;
        // The second press uses up the bonusMoves already owned. The coins stay at 91, while the 5
        // of movesCount arrive as moves.
        level.pressOffer();
        game.step(5);
        Assert.Equal((91, 0, 5), (user.currency.coins, user.boosters.bonusMoves, level.moves));
        game.step(30);
        Assert.Null(game.windows.currentWindow());

        Assert.True(game.field.active);
        // Faults that mention "bonusMoves is 0" are allowed here, and a fault of another kind
        // fails the test.
        Assert.DoesNotContain(Host.Faults, static fault => !fault.Contains("bonusMoves is 0"));
    }

    [Fact]
    public void Who_refuses_has_lost_and_may_try_again()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        new Level(game).playLastMove();

        // Whoever presses at once has not seen yet what it is about.
        game.step(24 + 15);
        game.windows.onEscapeButtonClicked();
        Assert.False(game.windows.currentWindow()!.closed);
        game.step(5);
        game.windows.onEscapeButtonClicked();
        game.waitUntil(() => game.windows.currentWindow() is { opened: true, closed: false });
        Assert.Equal(DialogList.RETRY_DIALOG, game.windows.currentWindow()!.getName());
        Assert.Single(game.bus.events, GameEvent.LOSE);
        Assert.Equal("level_failed", Repository.getInstance().levelResult.result);

        // Kept from before the press, because the wait must tell the new level from the lost one.
        var lost = game.level;
        LevelDialogsTests.press(game, "ButtonRetry");
        game.waitUntil(() => game.states.isStateStarted() && game.level != lost);
        game.step(60);
        Assert.Null(game.windows.currentWindow());
        Assert.True(game.level.data!.reload);
        Assert.Equal(0, pellatrove.ApplicationLayers.getInstance().clickBlocker.numChildren);
        Assert.Empty(Host.Faults);
    }

    /// <summary>Sells for the player's coins.</summary>
    sealed class Shop : BillingApi
    {
        /// <summary>
        /// Calls back only onSuccess, and does so before it returns. The price is cut to whole
        /// coins, and rewards are added to what the player already has.
        /// </summary>
        public override void buy(
            BillingItem item, Action? onSuccess = null, Action? onFail = null, Action? onCancel = null,
            Action<BillingItem>? successDialog = null, Action? failDialog = null, bool isVideo = false)
        {
            var user = Repository.getInstance().user;
            user.currency.coins -= (int)item.price;
            foreach (var reward in item.rewards) user.boosters.setCount(reward.name!, user.boosters.getCount(reward.name!) + reward.count);
            onSuccess?.Invoke();
        }
    }

    /// <summary>A level that can refuse the moves which the player has bought.</summary>
    sealed class Level(StartedGame game)
    {
        /// <summary>
        /// Setting true shuts the booster controller down and answers its events with a refusal
        /// instead. Setting false undoes exactly that, so it belongs after a true.
        /// </summary>
        public bool refuses
        {
            set
            {
                var boosters = game.level.injector!.Get<BoosterController>();
                if (value)
                {
                    boosters.preDestroy();
                    game.bus.addEventListener(BoosterEvent.BOOSTER, refuse);
                }
                else
                {
                    game.bus.removeEventListener(BoosterEvent.BOOSTER, refuse);
                    boosters.initialise();
                }
            }
        }

        /// <summary>
        /// Moves granted less moves made, so 0 when both counters are equal.
        /// </summary>
        public int moves => counter.getValue(LevelCounter.HAS_MOVES) - counter.getValue(LevelCounter.MOVE_COUNT);

        LevelCounter counter => game.field.getCounter();

        /// <summary>Until the dialog about it begins to open.</summary>
        public void playLastMove()
        {
            game.move();
            // The counter is changed only once the field has come to rest from the real move.
            // Raising or lowering HAS_MOVES to the moves made then leaves 0.
            game.waitUntil(() => !game.field.active);
            counter.setCounterValue(LevelCounter.HAS_MOVES, counter.getValue(LevelCounter.MOVE_COUNT));
            game.waitUntil(() => game.windows.currentWindow() != null);
        }

        public void pressOffer()
        {
            // Gives the dialog time to open fully before the press.
            game.step(60);
            LevelDialogsTests.press(game, "ContainerMovesBlocks_center");
        }

        void refuse(Event @event) => game.bus.dispatchEvent(new GameEvent(GameEvent.BONUSMOVES_NULL_EVENT));
    }
}
