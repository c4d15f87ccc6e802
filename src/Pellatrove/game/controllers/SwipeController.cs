using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.game.replay;
using pellatrove.graphics;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// The chain that the player draws from a swipe stone through stones of one colour, diagonally too. It explodes when the
/// player lets go.
/// </summary>
public partial class SwipeController
{
    /// <summary>The shortest chain, without the swipe stone.</summary>
    public const int SWIPE_MIN_STONES = 2;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected GameField _field;
    [Injected] protected IInjector _injector;
    [Injected] protected SoundManager _soundManager;

    protected GameStone? _swipeStone;

    /// <summary>The chain, without the swipe stone.</summary>
    protected List<GameStone> _list = [];

    /// <summary>Shows on the stones what they would become. The explosion applies the same rules anew.</summary>
    protected readonly SwipeBonusController _swipeBonus = new();

    public virtual bool swipeStarted() => _swipeStone != null;

    GameStone chainEnd => _list.Count > 0 ? _list[^1] : _swipeStone!;

    public virtual void startSwipe(GameStone swipeStone)
    {
        playSound(Sounds.L_SWIPE_CLICK);
        if (swipeStone.getBlockersLevel() > 0) return;

        dropChain();
        _swipeStone = swipeStone;
        _swipeStone.allowedMove = false;
        _ed.dispatchEvent(new GameEvent(GameEvent.STOP_HINTS));
        resetLastDirection();
        updateView();
    }

    /// <summary>Takes a stone into the chain, or leads the chain back to it.</summary>
    /// <param name="stone">Without one, those that lead to the finger: between two frames of a slow computer it passes several.</param>
    public virtual void nextSwipe(GameStone? stone)
    {
        if (!swipeStarted()) return;
        var (follows, length) = (stone == null, _list.Count);
        stone ??= getNextStone(chainEnd);
        if (stone == null || !changeChain(stone)) return;

        _swipeBonus.updateBonuses(_list);
        updateView();
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, _swipeBonus.changedStones));
        _ed.dispatchEvent(new GameEvent(GameEvent.SWIPE_LIST_CHANGE));
        if (follows && _list.Count > length) nextSwipe(null);
    }

    /// <summary>Explodes the chain if it is long enough.</summary>
    public virtual void endSwipe()
    {
        if (_swipeStone is not { } swipe) return;
        var list = _list;
        letGo();
        var combination = createSwipeCombination(swipe, list);
        ReplayRecorder.getInstance().swipe(combination != null, swipe, list);
        updateView();
        resetLastDirection();
        if (combination == null)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.START_HINTS));
            return;
        }
        count(list);
        playSound(Sounds.L_SWIPE_END_BANG);
        _ed.dispatchEvent(new GameEvent(GameEvent.SWIPE_EXPLODE, combination));
    }

    public virtual Combination? createSwipeCombination(GameStone swipe, List<GameStone> list) => list.Count < SWIPE_MIN_STONES
        ? null
        : new Combination(swipe, null, [.. list], effect: ExplosionEffect.SWIPE, fromBooster: true)
        {
            isSuper = true,
            userMarch = true,
            swipe = true,
        };

    /// <summary>Shows the chain, and which stones it may go on with.</summary>
    public virtual void updateView()
    {
        if (swipeStarted()) neighbourAvailableStones(chainEnd);
        _ed.dispatchEvent(new GameEvent(GameEvent.SWIPE_UPDATE_VIEW, new SwipeUpdateViewData(_swipeStone, _list, viewVisibleStones())));
    }

    bool changeChain(GameStone stone)
    {
        if (availableStone(stone) && availableNext(stone) && checkDistance(chainEnd, stone) && isNeighbourAvailableStone(stone))
        {
            _list.Add(stone);
            return true;
        }
        if (stone == _swipeStone && _list.Count < SWIPE_MIN_STONES) return keep(0);
        if (_list.Count == 1 && stone != _list[0] && availableStone(stone) && checkDistance(_swipeStone!, stone)
            && isNeighbourAvailableStone(stone))
        {
            resetLastDirection();
            _list[0] = stone;
            return true;
        }
        return _list.IndexOf(stone) is >= 0 and var place && keep(place + 1);
    }

    /// <summary>Cuts the chain. False when it was no longer.</summary>
    bool keep(int stones)
    {
        resetLastDirection();
        if (_list.Count == stones) return false;
        _list.RemoveRange(stones, _list.Count - stones);
        return true;
    }

    /// <summary>Gives up a chain whose end nobody told, as when a dialog came over it.</summary>
    public void dropChain()
    {
        if (!swipeStarted()) return;

        letGo();
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, _swipeBonus.changedStones));
        updateView();
        _ed.dispatchEvent(new GameEvent(GameEvent.START_HINTS));
    }

    /// <summary>Gives the stones back as they were.</summary>
    void letGo()
    {
        _swipeBonus.resetBonuses();
        _swipeStone!.allowedMove = true;
        _swipeStone = null;
        _list = [];
    }

    void count(List<GameStone> list)
    {
        if (_field.isUnit) return;
        CategoryLevels.activatedSwipesCount++;
        CategoryLevels.swipedSwipesCount += list.Count;
    }

    void playSound(string id) => _soundManager.playSound(id);
}
