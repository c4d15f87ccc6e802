using injection;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using pellatrove.misc;

namespace pellatrove.graphics.fish;

/// <summary>Lets special stones of one kind live: every few seconds one of them moves, each once before the first does again.</summary>
/// <param name="condition">The kind; none for all that stirs by itself.</param>
/// <param name="delay">Seconds from one time to the next.</param>
public class FieldAnimations(IStoneSelector? condition = null, float delay = FieldAnimations.DELAY_SEC)
{
    public const int DELAY_SEC = 3;

    /// <summary>Stones at a time.</summary>
    public const int MAX_ANIMATED = 1;

    [Injected] protected GameField _field;
    [Injected] protected StoneLayer _stones;

    /// <summary>Those that have moved in this round.</summary>
    protected readonly HashSet<GameStone> _stonesUses = [];

    protected readonly List<GameStone> _selected = [];

    [AfterInjection]
    public virtual void initilize() => startTimer();

    // When

    public virtual void startTimer()
    {
        stopTimer();
        Delayed.call0(getDelay(), showAnimation);
    }

    public virtual void stopTimer() => Delayed.killCallsTo(showAnimation);

    public virtual float getDelay() => delay;

    public virtual void showAnimation()
    {
        startTimer();
        if (getStones() is not { Count: > 0 } stones) return;

        selectNoUsesStones(stones);
        playEffect();
    }

    // Which

    protected virtual IStoneSelector condition { get; } = condition ?? StoneSelector.ANIMATED_STONES;

    public virtual List<GameStone> getStones() => _field.selectStones(condition, SelectType.ACTIVE_FIELD);

    public virtual bool availablePlay(GameStone stone, StoneWrapper wrapper) => true;

    /// <summary>Takes one that has not moved yet. When there is none, a new round begins the next time.</summary>
    public virtual void selectNoUsesStones(List<GameStone> stones)
    {
        _selected.Clear();
        stones.RemoveAll(stone => _stonesUses.Contains(stone)
            || _stones.getStoneWrapper(stone) is not { view: not null } wrapper || !availablePlay(stone, wrapper));
        if (stones.Count == 0) _stonesUses.Clear();
        ArrayUtils.fillRandomVec(stones, _selected, MAX_ANIMATED, null);
    }

    // How

    public virtual void playEffect()
    {
        foreach (var stone in _selected)
        {
            playView(_stones.getStoneWrapper(stone)!);
            _stonesUses.Add(stone);
        }
    }

    public virtual void playView(StoneWrapper wrapper) => wrapper.view!.playEffect();

    /// <summary>Cuts no other animation short.</summary>
    protected static void play(StoneWrapper wrapper, string animation)
    {
        if (wrapper.view is not SimpleStoneGfx { isPlaying: true }) wrapper.view!.playAnimation(new PlayAnimationData(animation, 0));
    }
}
