using com.morvane.pellatrove.analytics;
using corvant;
using dorrel.console;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.state;

namespace pellatrove.preloader;

// Watches over a start that hangs, and over a player who goes away.
public abstract partial class BasePreloader
{
    /// <summary>Seconds, as the others.</summary>
    public const float DELAY_BEFORE_SEND_STACK_EVENT = 20;
    public const float DELAY_BEFORE_SEND_STACK_STATE_EVENT = 25;

    /// <summary>Whoever was away for longer begins anew, unless he is in a level. Developers may change it.</summary>
    public static double DELAY_BEFORE_RESTART_INACTIVE = 14400;

    const string CHANNEL = "App";

    protected double _pauseTime;
    protected bool _paused;
    protected bool _stack;

    /// <summary>Whether the first screen is being watched.</summary>
    protected TweenLite? _stackTween;

    public override bool getStack() => _stack;

    public virtual void sendStackEvent()
    {
        _stack = true;
        sendLoadTrackEvent("PreloaderStack");
        (_application as AppBase)?.sendLog("stuck");
    }

    /// <summary>The game has started; now its first screen must come.</summary>
    public virtual void cancelStackCheck()
    {
        Delayed.killCallsTo(sendStackEvent);
        watchFirstState();
    }

    /// <summary>The loading of the first screen goes on.</summary>
    public virtual void reserStateStackTimer()
    {
        if (_stackTween != null) watchFirstState();
    }

    public virtual void sendStateStackEvent()
    {
        _stack = true;
        sendLoadTrackEvent("PreloaderStackState");
        (_application as AppBase)?.sendLog("stuck_state");
    }

    public virtual void cancelStateStackCheck()
    {
        Delayed.killCallsTo(sendStateStackEvent);
        _stackTween = null;
    }

    /// <summary>What the player has won or bought just now is on the disk before the program ends.</summary>
    public override void onExit()
    {
        Repository.getInstance().saveProgress();
        if (!_paused) NotificationsManager.getInstance().onExitGame();
        SessionManager.endSession(false);
    }

    public override void onApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
            leave();
        else
            comeBack();
        _paused = pauseStatus;
    }

    void leave()
    {
        Repository.getInstance().saveProgress();
        NotificationsManager.getInstance().onExitGame();
        SessionManager.endSession(true);
        _pauseTime = getTimeFromStartup();
        Cc.logch(CHANNEL, "Application paused at ", _pauseTime);
    }

    void comeBack()
    {
        var time = getTimeFromStartup();
        Cc.logch(CHANNEL, "Application unpaused at ", time);
        if (time - _pauseTime > DELAY_BEFORE_RESTART_INACTIVE && !StateManager.LEVEL.Contains(Repository.getInstance().currentStateName))
        {
            SessionManager.checkLastSessionPaused();
            Repository.getInstance().reloadPage();
            return;
        }
        NotificationsManager.getInstance().onReturnToGame();
        SessionManager.onReturnToGame();
    }

    void watchFirstState()
    {
        Delayed.killCallsTo(sendStateStackEvent);
        _stackTween = TweenLite.delayedCall0(DELAY_BEFORE_SEND_STACK_STATE_EVENT, sendStateStackEvent);
    }
}
