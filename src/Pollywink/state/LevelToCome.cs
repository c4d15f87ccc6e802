using pellatrove.game;
using pellatrove.state;
using Platform;
using vantex.events;

namespace pollywink.state;

/// <summary>A level after whose end a click leads on, until there are dialogs for it.</summary>
[NotBuiltYet]
public class LevelToCome : PollywinkLevelState
{
    public new const string STATE_NAME = LEVEL_STATE;

    /// <summary>0 while the level goes on.</summary>
    int _end;

    public override void start()
    {
        base.start();
        pellatrove.Ticker.getInstance().addListener(waitForClick);
    }

    public override void stop()
    {
        pellatrove.Ticker.getInstance().removeListener(waitForClick, force: true);
        base.stop();
    }

    public override void onLevelComplete(Event @event)
    {
        base.onLevelComplete(@event);
        if (!_dialogManager.hasWindow(getWinDialogName())) say(GameField.LEVEL_STATUS_WON, "Won! Click for the next level.");
    }

    public override void onLevelFail(Event ev)
    {
        base.onLevelFail(ev);
        if (!_dialogManager.hasWindow(getLifeLoseDialogName())) say(GameField.LEVEL_STATUS_LOST, "Lost. Click to try again.");
    }

    void say(int end, string news)
    {
        _end = end;
        ((LevelWords)_ui!).news = news;
    }

    void waitForClick(float milliseconds)
    {
        if (_end == 0 || !Pointer.WentDown) return;

        if (_end == GameField.LEVEL_STATUS_WON) openNextLevel();
        else replayState();
    }
}
