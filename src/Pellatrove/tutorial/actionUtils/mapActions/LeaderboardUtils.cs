using injection;
using pellatrove.domain;
using pellatrove.domain.top;
using pellatrove.game;
using pellatrove.ui.menu;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.events;
using Delayed = pellatrove.game.Delayed;
using DisplayEvent = quorlin.events.Event;
using Event = vantex.events.Event;

namespace pellatrove.tutorial.actionUtils.mapActions;

/// <summary>Speaks of a part of the leaderboard. Each has its own text.</summary>
public abstract class LeaderboardMapDialogUtil : MapDialogUtil
{
    [Injected] protected DialogManager _dialogManager;

    protected ILeaderboardTab? tab => (_dialogManager.getWindow(ILeaderboardMenu.DIALOG) as ILeaderboardMenu)?.getLeaderboardTab();

    public override string? getActionType() => _actionsData.actionType;

    public override void dispose()
    {
        _tutorialView.hideArrow();
        base.dispose();
    }

    /// <summary>At the edge, on the side that the script names.</summary>
    protected void pointAt(DisplayObject thing)
    {
        var (place, side) = (thing.getBounds(thing), Direction.getDirectionByName(_actionsData.arrowData?.direction) ?? Direction.TOP);
        _tutorialView.showArrow([arrow(
            thing, side.name, place.x + place.width / 2 * (1 + MathF.Sin((float)side.rads)), place.y + place.height / 2 * (1 + MathF.Cos((float)side.rads)))]);
    }
}

/// <summary>Shows the player the way to the leaderboard, and waits until he goes it.</summary>
public class LeaderboardStartMapDialogUtil : LeaderboardMapDialogUtil
{
    /// <summary>To the left, because of the button's shadow.</summary>
    const float SHIFT = 4;

    /// <summary>Nothing can be touched while the dialog comes.</summary>
    const float ALPHA = 0.05f, BEFORE_NEXT = 0.5f;

    public override DisplayObject? target => (menu?.getSettingsMenu() as IRatingPanel)?.getButtonRating();

    public override bool isPossible => target != null;

    public override void execute(Action callback)
    {
        var (button, place) = (target!, target!.getBounds(target));
        var middle = place.x + place.width / 2 - SHIFT;
        _tutorialView.showArrow([arrow(button, Direction.TOP.name, middle, place.y)]);
        _tutorialView.drawCircleBlocker(button, middle, place.y + place.height / 2, place.width / 2);
        _ed.addEventListener(DialogEvent.OPEN_DIALOG, openDialogHandler);
        base.execute(callback);
    }

    public override void dispose()
    {
        _ed.removeEventListener(DialogEvent.OPEN_DIALOG, openDialogHandler);
        Delayed.killCallsTo(_constructor.dialogClosed);
        base.dispose();
    }

    void openDialogHandler(Event @event)
    {
        if (((DialogEvent)@event).queueNode.windowName != ILeaderboardMenu.DIALOG) return;

        dispose();
        _tutorialView.drawBlocker(ALPHA);
        Delayed.call0(BEFORE_NEXT, _constructor.dialogClosed);
    }
}

/// <summary>Shows the player where it is said how all works.</summary>
public class LeaderboardInfoMapDialogUtil : LeaderboardMapDialogUtil
{
    const float RADIUS = 1 / 1.5f;

    DisplayObject? _button;

    public override DisplayObject? target => tab?.getButtonInfo();

    public override bool isPossible => target != null;

    public override void execute(Action callback)
    {
        _button = target!;
        var place = _button.getBounds(_button);
        _button.addEventListener(DisplayEvent.TRIGGERED, onInfoClick);
        pointAt(_button);
        _tutorialView.drawCircleBlocker(_button, place.x + place.width / 2, place.y + place.height / 2, place.width * RADIUS);
        base.execute(callback);
    }

    public override void dispose()
    {
        _button?.removeEventListener(DisplayEvent.TRIGGERED, onInfoClick);
        _button = null;
        base.dispose();
    }

    void onInfoClick(DisplayEvent @event) => _constructor.dialogClosed();
}

/// <summary>Shows the player from which place on there is a prize. Any touch leads on.</summary>
public class LeaderboardRewardMapDialogUtil : LeaderboardMapDialogUtil
{
    /// <summary>Seconds until the list has stopped.</summary>
    const float SCROLLING = 0.6f;

    /// <summary>The one that is shown; a new list has a new one.</summary>
    DisplayObject? _shown;

    public override DisplayObject? target => tab?.getRevardItem();

    public override bool isPossible => tab != null;

    static Stage stage => Repository.getInstance().stage!;

    public override void execute(Action callback)
    {
        LeaderboardTopHelper.getInstance().addEventListener(Event.COMPLETE, continueTutorialHandler);
        tab!.selectTab(top: true);
    }

    public override void resize()
    {
        if (_shown == null || target is not { } item) return;

        _tutorialView.updateDialogTarget(item);
        if (item != _shown) updateBlockers(item);
        tab!.scrollToRevardItem();
    }

    public override void dispose()
    {
        LeaderboardTopHelper.getInstance().removeEventListener(Event.COMPLETE, continueTutorialHandler);
        Delayed.killCallsTo(delayedShow);
        stage.removeEventListener(TouchEvent.TOUCH, onCloseClick);
        _shown = null;
        base.dispose();
    }

    void continueTutorialHandler(Event @event)
    {
        LeaderboardTopHelper.getInstance().removeEventListener(Event.COMPLETE, continueTutorialHandler);
        if (target == null)
        {
            _constructor.dialogClosed();
            return;
        }
        tab!.scrollToRevardItem();
        Delayed.call0(SCROLLING, delayedShow);
    }

    void delayedShow()
    {
        if (target is not { } item)
        {
            _constructor.dialogClosed();
            return;
        }
        updateBlockers(item);
        base.execute(static () => { });
        stage.addEventListener(TouchEvent.TOUCH, onCloseClick);
    }

    void updateBlockers(DisplayObject item)
    {
        _shown = item;
        pointAt(item);
        _tutorialView.drawBlockerForButton(item, item.getBounds(item));
    }

    void onCloseClick(DisplayEvent @event)
    {
        if (((TouchEvent)@event).getTouch(stage, TouchPhase.BEGAN) != null) _constructor.dialogClosed();
    }
}
