using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.fish;
using pellatrove.misc;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Lets friends in balls of milk call for help while the player thinks.</summary>
public class FriendHelpLayer : BaseLayer
{
    /// <summary>Seconds from one call to the next.</summary>
    public const int DELAY_SHOW = 7;

    /// <summary>Seconds until a call is over.</summary>
    public const int DELAY_HIDE = 2;

    /// <summary>Friends at a time.</summary>
    public const int MAX_COUNT = 1;

    /// <summary>Seconds between friends, and the most that one of them waits on top of it.</summary>
    const float GAP = 0.5f;

    [Injected] protected CellsLayer _grid;
    [Injected] protected GameField _field;

    protected readonly List<FriendHelpHintObject> _hints = [];
    protected bool _lock;

    public FriendHelpLayer() : base(LayersSortOrder.LAYER_FIELD_FRIEND_HELP) => touchable = false;

    public virtual void startTimer()
    {
        Delayed.killCallsTo(showHint);
        if (!_lock) Delayed.call0(DELAY_SHOW, showHint);
    }

    public virtual void stopTimer()
    {
        Delayed.killCallsTo(showHint);
        clear();
    }

    /// <summary>No calls before <see cref="unlock"/>.</summary>
    public virtual void @lock()
    {
        Delayed.killCallsTo(showHint);
        _lock = true;
    }

    public virtual void unlock()
    {
        _lock = false;
        startTimer();
    }

    public virtual void showHint()
    {
        startTimer();
        List<GameStone> friends = [];
        ArrayUtils.fillRandomVec(
            _field.selectStones(StoneSelector.MILK_WITHOUT_BLOKERS, SelectType.ACTIVE_FIELD), friends, MAX_COUNT, null);
        for (var i = 0; i < friends.Count; i++)
            Delayed.call1((i + Random.Shared.NextSingle()) * GAP, addHint, _grid.getPoint(friends[i].posX, friends[i].posY));
        Delayed.call0(DELAY_HIDE, clear);
    }

    public virtual void addHint(Point position)
    {
        var bubble = new FriendHelpHintObject();
        (bubble.x, bubble.y) = (position.x, position.y);
        bubble.start();
        addChild(bubble);
        _hints.Add(bubble);
    }

    /// <summary>Ends what is being said, and what was about to be.</summary>
    public virtual void clear()
    {
        Delayed.killCallsTo1(addHint);
        _hints.ForEach(static bubble => bubble.end());
        _hints.Clear();
    }
}
