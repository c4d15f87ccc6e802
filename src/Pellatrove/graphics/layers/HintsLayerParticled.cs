using injection;
using pellatrove.game;
using pellatrove.tutorial;

namespace pellatrove.graphics.layers;

/// <summary>Shows more of a possible move: sparks around the match that it makes, or a hand when a stone will roll.</summary>
public partial class HintsLayerParticled : HintsLayer
{
    [Injected] protected BonusCollector _bonusCollector;

    protected ParticleSystems? _systems;
    protected HelpersHand _helpersHand;

    /// <summary>Those that the hand points at.</summary>
    protected readonly List<GameStone> _handStones = [];

    public override void populate()
    {
        _systems = ParticleSystems.create(this);
        _helpersHand = new HelpersHand(this);
    }

    public override void show(Combination combination, float time)
    {
        if (isRolled(combination))
        {
            Delayed.call1(time, showRoll, combination);
        }
        else
        {
            Delayed.call1(time, isBonus(combination) ? showBonus : showRegular, combination);
            Delayed.call1(time, showParticles, combination);
        }
        clearArrow();
    }

    public virtual bool isRolled(Combination combination) => ExplosionEffect.ROLLED.Contains(combination.effect);

    /// <summary>Whether a bonus does more here than the match.</summary>
    public virtual bool isBonus(Combination combination) =>
        combination.stone.effect == StoneEffect.SUPER
        || combination.stones is [var other] && StoneEffect.isBonus(combination.stone.effect) && StoneEffect.isBonus(other.effect);

    public virtual bool isBonusCreate(Combination combination) => _bonusCollector.getBonus(combination) != StoneEffect.NONE;

    public override bool hasHintAnimation(GameStone stone) => base.hasHintAnimation(stone) || _handStones.Contains(stone);

    /// <summary>Both stones swing towards each other.</summary>
    public virtual void showBonus(Combination combination)
    {
        if (combination.direction is not { } direction || combination.stones.Count == 0) return;

        addHint(combination.stone, direction);
        addHint(combination.stones[0], Direction.invert(direction)!);
    }

    // A stone that rolls

    public virtual void showRoll(Combination combination)
    {
        if (combination.direction is not { } direction || !rest(combination.stone)) return;

        _helpersHand.setState(HelpersHand.getAnimationByDirection(direction), _stoneLayer.getStoneWrapper(combination.stone), 0, 0);
        var next = _field.getStone(combination.stone.posX + direction.x, combination.stone.posY + direction.y);
        if (next?.effect == StoneEffect.ICE_CREAM) rest(next);
    }

    /// <summary>Lets a stone stand still, so that the hand is seen. False when nothing is seen of the stone.</summary>
    bool rest(GameStone stone)
    {
        if (_stoneLayer.getStoneWrapper(stone) is not { view: { } view } wrapper) return false;

        if (_timelines.Remove(wrapper, out var timeline)) timeline.kill();
        _stoneLayer.wrapperToDefault(wrapper);
        view.onPlayHint();
        _handStones.Add(stone);
        return true;
    }

    public virtual void clearArrow()
    {
        _helpersHand.stop();
        _handStones.Clear();
    }

    // The match

    /// <summary>Lets sparks stream around the cells in which the match will be.</summary>
    public virtual void showParticles(Combination combination)
    {
        var stones = combination.stones.Append(isBonus(combination) ? combination.stone : placeOf(combination)).OfType<GameStone>();
        var cells = stones.Select(static stone => (stone.posX, stone.posY)).ToHashSet();
        foreach (var (x, y) in cells) _systems?.outline(x, y, (atX, atY) => cells.Contains((atX, atY)));
        _systems?.start();
    }

    /// <summary>The stone in whose place the moved one will be.</summary>
    GameStone? placeOf(Combination combination) => combination.direction is { } direction
        ? _field.getStoneNear(combination.stone.posX, combination.stone.posY, direction, SelectType.ACTIVE_FIELD)
        : combination.stone;

    public override void clear()
    {
        base.clear();
        foreach (var step in (Action<Combination>[])[showRoll, showBonus, showParticles]) Delayed.killCallsTo1(step);
        clearArrow();
        clearRequirementHint();
        _systems?.stop();
    }

    public override void dispose()
    {
        if (mDisposed) return;

        base.dispose();
        _systems?.destroy();
        _systems = null;
    }
}
