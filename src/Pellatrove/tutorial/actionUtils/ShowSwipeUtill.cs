using injection;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player how a chain is drawn, until he draws one himself.</summary>
public class ShowSwipeUtill : TutorialLevelActionUtil
{
    [Injected] protected GameField _field;
    [Injected] protected GravityHintLayaer _gravityHints;
    [Injected] protected HintsLayer _hints;
    [Injected] protected SwipeAutoAnimation _animator;

    protected GameStone? _stone;

    /// <summary>The chain, without its first stone.</summary>
    protected List<GameStone> _list = [];

    /// <summary>A chain begins with its bonus stone.</summary>
    public override bool isPossible => _actionsData.helpData is { stones.Count: > 0 } help
        && _field.getStone(help.stone.x, help.stone.y)?.effect == StoneEffect.SWIPE;

    public override void execute(Action callback)
    {
        var help = _actionsData.helpData!;
        _stone = _field.getStone(help.stone.x, help.stone.y);
        _list = [.. help.stones.Select(place => _field.getStone(place.x, place.y)).OfType<GameStone>()];
        _gravityHints.stopTimer();
        _ed.addEventListener(SwipeEvent.START, swipeDownHandler, priority: int.MaxValue);
        _ed.addEventListener(GameEvent.START_HINTS, startHintsHandler);
        _ed.addEventListener(GameEvent.SWIPE_EXPLODE, explodeCombinationsHandler, priority: int.MaxValue);
        showSwipe();
    }

    public override void dispose()
    {
        _ed.removeEventListener(SwipeEvent.START, swipeDownHandler);
        _ed.removeEventListener(GameEvent.START_HINTS, startHintsHandler);
        _ed.removeEventListener(GameEvent.SWIPE_EXPLODE, explodeCombinationsHandler);
        if (_stone != null) _tutorialView.hideSwipe();
        _stone = null;
    }

    void showSwipe() => _tutorialView.showSwipe(_animator, _stone!, _list, [_stone!, .. _list]);

    void swipeDownHandler(Event @event)
    {
        if (((SwipeEvent)@event).swipeStone == _stone) _tutorialView.hideSwipe();
    }

    /// <summary>The player has let go of a chain that was too short.</summary>
    void startHintsHandler(Event @event)
    {
        _hints.clear();
        showSwipe();
    }

    void explodeCombinationsHandler(Event @event)
    {
        _constructor.setAvailableMoveStones(true);
        _hints.clear();
        dispose();
    }
}
