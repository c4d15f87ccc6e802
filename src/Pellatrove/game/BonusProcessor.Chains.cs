namespace pellatrove.game;

/// <summary>Sets off the bonuses in a tree of explosions, and those that their blasts reach.</summary>
public partial class BonusProcessor
{
    /// <summary>How the view shows the blast of a bonus.</summary>
    public static readonly Dictionary<StoneEffect, ExplosionEffect> STONE_EFFECT_TO_EXP_EFFECT = new()
    {
        [StoneEffect.NONE] = ExplosionEffect.NONE,
        [StoneEffect.HORIZONTAL] = ExplosionEffect.HORIZONTAL,
        [StoneEffect.VERTICAL] = ExplosionEffect.VERTICAL,
        [StoneEffect.BOMB] = ExplosionEffect.BOMB,
        [StoneEffect.BIG_BOMB] = ExplosionEffect.BIG_BOMB,
        [StoneEffect.SUPER] = ExplosionEffect.SUPER,
        [StoneEffect.ICE_CREAM] = ExplosionEffect.ICE_CREAM_ROLL,
        [StoneEffect.SUPER_BOMB] = ExplosionEffect.SUPER,
        [StoneEffect.HORIZONTAL_SUPER] = ExplosionEffect.HORIZONTAL_SUPER,
        [StoneEffect.VERTICAL_SUPER] = ExplosionEffect.VERTICAL_SUPER,
        [StoneEffect.SQUARE] = ExplosionEffect.SQUARE,
        [StoneEffect.DIAGONAL] = ExplosionEffect.DIAGONAL,
        [StoneEffect.KEY] = ExplosionEffect.KEY,
        [StoneEffect.ENERGY] = ExplosionEffect.ENERGY,
    };

    /// <summary>Blasts that damage blockers like the match that set them off, when the player made that match.</summary>
    static readonly HashSet<ExplosionEffect> BLASTS_OF_MATCHES =
    [
        ExplosionEffect.VERTICAL, ExplosionEffect.HORIZONTAL, ExplosionEffect.BOMB,
        ExplosionEffect.DIAGONAL, ExplosionEffect.SQUARE,
    ];

    /// <summary>The step that runs; squares leave its stones alone.</summary>
    protected List<Combination> _combinations = [];
    protected List<Explosion> _explosions = [];

    /// <summary>Sets off every bonus in the tree of one combination.</summary>
    /// <param name="explosions">The trees of the step so far, this one included.</param>
    public virtual void explodeBonuses(Explosion explosion, List<Combination> combinations, List<Explosion> explosions)
    {
        _combinations = combinations;
        _explosions = explosions;
        _exploder.updateExplosionsIteration(explosions);
        if (explosion.isSuper)
        {
            explosion.parentEffect = explosion.effect;
            foreach (var child in explosion.explosions)
                child.parentEffect = explosion.effect;
        }
        explodeProcess(explosion, explosion.createdBonus, null);
        _exploder.resetExplosionsIteration(explosions);
    }

    /// <summary>
    /// Sets off one stone, then what stands below it in the tree, each with all that it causes before the next: draws follow
    /// that order.
    /// </summary>
    /// <param name="createdBonus">The bonus that the combination made, which survives.</param>
    public virtual void explodeProcess(Explosion explosion, GameStone? createdBonus, Explosion? parentExplosion)
    {
        var stone = explosion.stone;
        if (explosion is { isSuper: false, process: true } && stone.effect != StoneEffect.NONE)
            blast(explosion, createdBonus, parentExplosion);

        foreach (var child in explosion.explosions)
        {
            if (child.stone != stone)
                explodeProcess(child, createdBonus, explosion);
        }
    }

    void blast(Explosion explosion, GameStone? createdBonus, Explosion? parentExplosion)
    {
        var stone = explosion.stone;
        if (explodeBonus(explosion, parentExplosion) is not { } reached)
            return;
        _field.filterExplodeStones([stone], reached, null, parentExplosion);
        if (reached.Count == 0)
            return;

        if (createdBonus != null)
            reached.Remove(createdBonus);
        var hit = _field.removeStones(reached);
        explosion.effect = STONE_EFFECT_TO_EXP_EFFECT.GetValueOrDefault(stone.effect, ExplosionEffect.NONE);
        explosion.parentEffect = getParentExplosionEffect(explosion.effect, explosion.userMarch, parentExplosion);
        addExplosions(explosion, hit, getChildEffect(stone.effect), explosion.effect);
    }

    /// <summary>The stones that the blast of an explosion's stone reaches; none when it has no blast or no target.</summary>
    public virtual List<GameStone>? explodeBonus(Explosion explosion, Explosion? parentExplosion)
    {
        var stone = explosion.stone;
        var (effect, x, y) = (stone.effect, stone.posX, stone.posY);

        if (effect == StoneEffect.HORIZONTAL) return horizontalLine(x, y, 1, 1);
        if (effect == StoneEffect.VERTICAL) return verticalLine(x, y, 1, 1);
        if (effect == StoneEffect.BOMB) return bombArray(x, y);
        if (effect == StoneEffect.BIG_BOMB) return bigBombArray(x, y);
        if (effect == StoneEffect.SQUARE) return explodeSquare(explosion, parentExplosion);
        if (effect == StoneEffect.SUPER) return explodeBonusSuperStones(stone, 0, parentExplosion);
        if (effect == StoneEffect.SUPER_BOMB) return explodeBonusSuperBombStones(stone, 1);
        if (effect == StoneEffect.KEY) return selectLockAndPortalIn();
        if (effect == StoneEffect.ENERGY) return selectMotion();
        if (effect == StoneEffect.DIAGONAL) return diagonalLine(x, y, 1);
        if (effect == StoneEffect.ICE_CREAM) return explodeIceCreamStone(explosion, parentExplosion);
        return null;
    }

    /// <summary>One target, or two when an ice cream that rolled with a square set it off.</summary>
    List<GameStone> explodeSquare(Explosion explosion, Explosion? parent)
    {
        var isDouble = parent?.effect == ExplosionEffect.ICE_CREAM_ROLL_BONUS && StoneEffect.isSquare(parent.mergeStone?.effect);
        return squareArray(
            explosion.stone, isDouble ? 2 : 1, getSkipStones(explosion.stone, explosion.createdBonus),
            cellColor: _cellColor.distributeColorExplosions(parent ?? explosion));
    }

    /// <summary>Hangs the stones that a blast hit below its explosion.</summary>
    public virtual void addExplosions(
        Explosion explosion, List<GameStone> stones, ExplosionEffect? effect, ExplosionEffect? parentEffect)
    {
        foreach (var stone in stones)
        {
            stone.explodeIteration++;
            explosion.addExplosion(stone, effect, parentEffect);
        }
    }

    public static ExplosionEffect getParentExplosionEffect(ExplosionEffect effect, bool userMarch, Explosion? parentExplosion) =>
        effect == ExplosionEffect.KEY || (userMarch && BLASTS_OF_MATCHES.Contains(effect))
            ? parentExplosion?.effect ?? ExplosionEffect.NONE
            : effect;

    public static ExplosionEffect? getChildEffect(StoneEffect effect) =>
        effect == StoneEffect.ENERGY ? ExplosionEffect.ENERGY_CHILD : null;

    // The second blast of bombs, after the fall

    public virtual List<Combination> explodeDelayed(List<GameStone> stones)
    {
        var combinations = new List<Combination>();
        foreach (var stone in stones)
        {
            if (explodeDelayedStone(stone) is { } combination)
                combinations.Add(combination);
        }
        return combinations;
    }

    /// <summary>The bomb alone, which explodes for good. A big one damages no blockers beside it.</summary>
    public virtual Combination? explodeDelayedStone(GameStone stone)
    {
        if (!StoneEffect.isDelayed(stone.effect))
            return null;
        var combination = combinationFactory(
            stone, stone.lastMove, [], null, isSuper: false, bisableBariersSelect: stone.effect == StoneEffect.BIG_BOMB,
            STONE_EFFECT_TO_EXP_EFFECT[stone.effect]);
        combination.stones.Insert(0, stone);
        return combination;
    }

    // What the step has claimed already

    /// <summary>These stones, those of the step's combinations and explosions, and the blockers that they will damage.</summary>
    public virtual Dictionary<GameStone, bool> getSkipStones(params ReadOnlySpan<GameStone?> stones)
    {
        var skip = new Dictionary<GameStone, bool>();
        foreach (var stone in stones)
        {
            if (stone != null)
                skip[stone] = true;
        }
        foreach (var combination in _combinations)
            calculateCombinations(combination, skip);
        foreach (var explosion in _explosions)
        {
            calculateExplosion(explosion, skip);
            _barrierExploder.updateExplosions(explosion, listExploded: skip);
        }
        return skip;
    }

    public virtual void calculateCombinations(Combination combination, Dictionary<GameStone, bool> output)
    {
        output[combination.stone] = true;
        foreach (var stone in combination.stones)
            output[stone] = true;
    }

    public virtual void calculateExplosion(Explosion explosion, Dictionary<GameStone, bool> output)
    {
        output[explosion.stone] = true;
        foreach (var child in explosion.explosions)
            calculateExplosion(child, output);
    }
}
