/*
 * Plays a given chain by itself as a ring of delayed calls: play waits, startSwipe resets the
 * count, and addStone schedules itself until the list is used up. Then end reports completion, or
 * with repeat, delayRepeat clears the chain and repeatPlay starts over. The hand is optional,
 * while lines and dimming go through SwipeViewController. stop breaks the ring wherever it stands.
 */
using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.layers;
using pellatrove.tutorial;

namespace pellatrove.graphics;

/// <summary>Draws a chain without the player: a hand slides from stone to stone.</summary>
public class SwipeAutoAnimation
{
    /// <summary>Seconds for each stone.</summary>
    public const float DELAY_SWIPE = 0.45f;

    /// <summary>Seconds until the hand begins to slide.</summary>
    public const float DELAY_START = 1.45f;

    /// <summary>Seconds until it shows the chain again.</summary>
    public const float DELAY_REPEAT = 1.75f;

    const float HURRY = 0.1f;

    [Injected] protected GameField _field;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected SwipeViewController _swipeView;

    protected HelpersHand? _helpersHand;
    protected Combination? _combination;

    /// <summary>Where the chain starts.</summary>
    protected GameStone _stone;

    protected List<GameStone> _list = [];

    /// <summary>Those that stay bright.</summary>
    protected List<GameStone> _stones = [];

    protected Action? _completeCallback;

    /// <summary>How many stones the hand has come to.</summary>
    protected int _count;

    /// <summary>
    /// _swipeStarted is true from startSwipe until end, delayRepeat or stop, the span in which stop
    /// has a chain to clear from the screen.
    /// </summary>
    protected bool _repeat, _swipeStarted, _speedUp;

    public virtual HelpersHand helpersHand { set => _helpersHand = value; }

    /// <summary>The one that is shown.</summary>
    public virtual Combination? combination => _combination;

    /// <summary>
    /// Delays are read when a step is scheduled, so a change leaves the pending call at its old
    /// time. DELAY_REPEAT is not shortened.
    /// </summary>
    public virtual void speedUp(bool value) => _speedUp = value;

    /// <param name="lenght">Shows only so many stones of the chain.</param>
    public virtual void startAnimation(Combination combination, Action? completeCallback = null, bool repeat = false, int lenght = 0)
    {
        _combination = combination;
        List<GameStone> bright =
            [.. combination.stones, .. _field.selectStones(StoneSelector.BARRIERS, SelectType.ACTIVE_FIELD), combination.stone];
        // Zero or less means the whole chain, and a larger number is capped: of 5 stones, 3 shows
        // 3 and 9 shows 5. The full chain stays bright either way.
        var shown = lenght > 0 ? Math.Min(lenght, combination.stones.Count) : combination.stones.Count;
        animate(combination.stone, combination.stones[..shown], bright, completeCallback, repeat);
    }

    public virtual void animate(
        GameStone stone, List<GameStone> list, List<GameStone> stones, Action? completeCallback = null, bool repeat = false)
    {
        (_stone, _list, _stones, _completeCallback, _repeat) = (stone, list, stones, completeCallback, repeat);
        play();
    }

    public virtual void play()
    {
        var wrapper = _stoneLayer.getStoneWrapper(_stone);
        wrapper?.setCapture(false);
        _helpersHand?.setState(HelpersHand.SWIPE_START, wrapper, 0, 0);
        Delayed.call0(startDelay(), startSwipe);
    }

    public virtual void startSwipe()
    {
        _swipeStarted = true;
        _helpersHand?.setState(HelpersHand.SWIPE_SLIDE, _stoneLayer.getStoneWrapper(_stone), 0, 0);
        _count = 0;
        Delayed.call0(swipeDelay(), addStone);
    }

    /// <summary>The hand leaves for the next stone, and the chain reaches the one that it leaves.</summary>
    public virtual void addStone()
    {
        // With two stones and repeat, counts 0 and 1 send the hand onward while 0 and 1 stones are
        // drawn; count 2 draws both and schedules delayRepeat. Without repeat, count 2 goes
        // straight to end.
        var isEnd = _count >= _list.Count;
        if (isEnd && !_repeat)
        {
            end();
            return;
        }
        // Slide and next call take the same delay, so the hand arrives as the next step begins.
        // For a stone without a wrapper the hand gets no new target, but the timing goes on.
        if (!isEnd && _stoneLayer.getStoneWrapper(_list[_count]) is { } next) _helpersHand?.slideTo(swipeDelay(), next, 0, 0);
        Delayed.call0(swipeDelay(), isEnd ? delayRepeat : addStone);
        _swipeView.updateShowed(_stone, _list[..Math.Min(_count, _list.Count)], _stones, tutorial: true);
        _count++;
    }

    void end()
    {
        _swipeStarted = false;
        _swipeView.updateShowed(_stone, [], select(StoneSelector.ALLOWED_MOVE), tutorial: true);
        // Comes last, so that a callback which starts another animation doesn't have its state
        // overwritten here.
        _completeCallback?.Invoke();
    }

    public virtual void delayRepeat()
    {
        _swipeStarted = false;
        _helpersHand?.stop();
        _swipeView.updateShowed(null, [], select(StoneSelector.ALLOWED_MOVE));
        Delayed.call0(DELAY_REPEAT, repeatPlay);
    }

    public virtual void repeatPlay()
    {
        _helpersHand?.stop();
        _count = 0;
        play();
    }

    [BeforeTeardown]
    public virtual void stop()
    {
        // Which step is pending isn't recorded, so all four are cancelled; one left over would set
        // the ring going again.
        foreach (var step in (Action[])[startSwipe, addStone, repeatPlay, delayRepeat]) Delayed.killCallsTo(step);
        _helpersHand?.stop();
        if (_swipeStarted) _swipeView.updateShowed(null, [], select(StoneSelector.ALL));
        _swipeStarted = false;
    }

    public virtual float startDelay() => _speedUp ? HURRY : DELAY_START;

    public virtual float swipeDelay() => _speedUp ? HURRY : DELAY_SWIPE;

    List<GameStone> select(IStoneSelector condition) => _field.selectStones(condition, SelectType.ACTIVE_FIELD);
}
