using dorrel.console;
using pellatrove.misc;
using pellatrove.state;

namespace pellatrove.domain;

/// <summary>Gives lost lives back as time goes by, and ends the time in which none are lost.</summary>
public static class LivesRestorer
{
    const string CHANNEL = "LivesRestorer";

    /// <summary>Milliseconds by which the game may be wrong about the server's time.</summary>
    const double MOST_INEXACT = 60_000;

    /// <summary>Called once a second, and by those who show the lives.</summary>
    public static void onTimerTick(float ignored)
    {
        var game = Repository.getInstance();
        if (game.user.lives.hasUnlimitedLife) countUnlimited(game);
        else if (game.user.lives.lives < game.user.lives.maxLives) restore(game);
    }

    static void countUnlimited(Repository game)
    {
        game.user.lives.unlimitedLifeTimeMs = UserLocalTimestamp.checkUnlimitedLives(game.user.lives.unlimitedLifeTimeMs);
        var seconds = (game.user.lives.unlimitedLifeTimeMs - game.timeUtil.serverTimeMs) / 1000;
        if (seconds > 0)
        {
            tell(game, seconds);
            return;
        }
        game.user.lives.removeUnlimitedLife();
        UserLocalTimestamp.tryRemoveUnlimLifeFromLocalProcessor();
        game.dispatchUserUpdate();
        if (game.billingItemManager.getUnlimitedLivesOffer(ApplicationConfig.getInstance().testAB, game.user.shopProfileGroup) == null) return;

        game.user.lives.showUnlimitedExpired = true;
        if (game.currentStateName == GameState.MAP_STATE && game.stateManager.isStateStarted())
            game.dispatchEvent(new UserEvent(UserEvent.UNLIMITED_LIVES_EXPIRED));
    }

    static void restore(Repository game)
    {
        var delay = game.gameConfig.restoreDelaySec;
        if (delay <= 0) return;

        var lives = game.user.lives;
        var now = game.timeUtil.serverTimeMs;
        // The clock was set back. The next life would come when it is again as late as it was.
        if (lives.livesRestored > now + MOST_INEXACT) startClock(lives, now);

        var elapsed = (long)((now - lives.livesRestored) / 1000);
        var rest = elapsed % delay;
        tell(game, delay - rest);
        var restored = (int)long.Min(lives.maxLives - lives.lives, elapsed / delay);
        if (restored < 1) return;

        var restorationMs = now - rest * 1000.0;
        Cc.debugch(CHANNEL, $"restored life:{restored}time:{elapsed}", "lastTimeMs:" + TextForm.of(lives.livesRestored),
            "serverTimeMs:" + TextForm.of(now), "newRestorationMs:" + TextForm.of(restorationMs));
        lives.addLives(restored, restorationMs);
        UserLocalTimestamp.tryAddLifeToLocalProcessor(restored, restorationMs);
        game.dispatchUserUpdate();
    }

    static void startClock(UserLives lives, double now)
    {
        lives.livesRestored = now;
        UserLocalTimestamp.tryAddLifeToLocalProcessor(0, now);
    }

    static void tell(Repository game, double seconds) => game.dispatchEvent(new UserEvent(UserEvent.LIFE_TIME_CHANGED, [seconds]));
}
