using pellatrove.game.collectorCheckers;

namespace pellatrove.game;

/// <summary>Decides which bonus stone a combination creates, and creates it when the combination explodes.</summary>
public class BonusCollector
{
    /// <summary>Stones with one of these effects can become a bonus too, and keep their looks until then.</summary>
    public static readonly HashSet<StoneEffect> EFFECTS_AVAILABLE_BONUSES =
        [StoneEffect.KEY, StoneEffect.ENERGY, StoneEffect.CLIMB];

    /// <summary>The first that accepts a combination names its bonus.</summary>
    readonly List<BaseCollecttorChecker> _effectsCheckers = [];

    public BonusCollector() => setupEffectsCheckers();

    /// <summary>Off while a level is built: what matches then creates nothing.</summary>
    public virtual bool enabled { get; set; }

    public virtual void setupEffectsCheckers() => _effectsCheckers.AddRange(
    [
        new NoneChecker(),
        new FiveLineChecker(),
        new BombChecker(),
        new HorizontalLineChecker(),
        new VerticalLineChecker(),
        new SquareChecker(),
    ]);

    public virtual StoneEffect getBonus(Combination combination)
    {
        foreach (var checker in _effectsCheckers)
        {
            if (checker.check(combination))
                return checker.getEffect();
        }
        return StoneEffect.NONE;
    }

    /// <summary>Creates the combination's bonus on the first stone of its explosion that can become one.</summary>
    public virtual void updateExplosion(Explosion explosion, Combination combination, GameField field, Exploder exploder)
    {
        if (!enabled || explosion.isSuper)
            return;

        combination.stones.Insert(0, combination.stone);
        var bonus = getBonus(combination);
        if (bonus == StoneEffect.NONE || findHost(explosion) is not { } host)
            return;

        // The effect is set, not constructed, for it also sets the level: a bomb of level 1 would go off at once.
        explosion.createdBonus = new GameStone(host.stoneType, host.posX, host.posY) { effect = bonus };
        explosion.isBonus = true;
        field.mirrorUpdateStone(explosion.createdBonus);

        if (StoneEffect.isRegularBonus(bonus) && !EFFECTS_AVAILABLE_BONUSES.Contains(host.effect))
            useUp(host, explosion, exploder);
        gatherStones(explosion);
    }

    /// <summary>The main stone or a partner; not one that an earlier blast had destroyed already.</summary>
    static GameStone? findHost(Explosion explosion)
    {
        if (explosion.process && canBecomeBonus(explosion.stone))
            return explosion.stone;
        return explosion.explosions.Find(child => canBecomeBonus(child.stone))?.stone;
    }

    static bool canBecomeBonus(GameStone stone) =>
        (stone.effect == StoneEffect.NONE || EFFECTS_AVAILABLE_BONUSES.Contains(stone.effect))
        && stone.isDestroyed() && !stone.isDelayedExplosion() && !stone.isNet;

    /// <summary>The stone that became the bonus counts for no colour, but its mark counts.</summary>
    static void useUp(GameStone host, Explosion explosion, Exploder exploder)
    {
        if (host.mark)
            exploder.addMarkExplosion(explosion, host);
        host.stoneType = StoneType.RANDOM;
        host.effect = StoneEffect.NONE;
    }

    /// <summary>Lets the plain stones fly into the new bonus.</summary>
    static void gatherStones(Explosion explosion)
    {
        foreach (var child in explosion.explosions)
        {
            if (child.effect == ExplosionEffect.NONE && child.stone.effect == StoneEffect.NONE && child.stone.isMovable())
                child.effect = ExplosionEffect.COMBINE_TWEEN;
        }
    }
}
