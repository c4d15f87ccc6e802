using injection;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.column;

namespace pellatrove.game;

/// <summary>Finds the blockers that stand beside exploding stones, and damages them.</summary>
/// <remarks>The kind of the blast that caused an explosion decides which groups of blockers it damages.</remarks>
public class BarrierExploder
{
    public static readonly HashSet<StoneType> GROUP_A = group(HitBeside.BY_MATCHES);
    public static readonly HashSet<StoneType> GROUP_B = group(HitBeside.BY_ALL);
    public static readonly HashSet<StoneType> GROUP_C = group(HitBeside.ONCE_BY_MATCHES);
    public static readonly HashSet<StoneType> GROUP_D = group(HitBeside.BY_ITS_COLOURS);

    [Injected] protected GameField _field;
    [Injected] protected Exploder _exploder;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected ColumnController _columnController;

    /// <summary>Damages the blockers beside the stones of a tree of explosions.</summary>
    /// <param name="explosions">The trees of the step so far, whose stones count as hit meanwhile.</param>
    /// <param name="listExploded">When given, it receives the blockers, and nothing is damaged.</param>
    public virtual void updateExplosions(
        Explosion explosion, Combination? combination = null, List<Explosion>? explosions = null,
        Dictionary<GameStone, bool>? listExploded = null)
    {
        if (combination is { noBarrierExplosions: true })
            return;
        if (explosions != null)
            _exploder.updateExplosionsIteration(explosions);
        processed(explosion, listExploded);
        if (explosions != null)
            _exploder.resetExplosionsIteration(explosions);
    }

    /// <summary>Children first, so that the blockers found here are not searched themselves.</summary>
    public virtual void processed(Explosion explosion, Dictionary<GameStone, bool>? listExploded)
    {
        foreach (var child in explosion.explosions)
            processed(child, listExploded);

        if (selectBarriers(explosion, test: listExploded != null) is not { } barriers)
            return;
        if (listExploded == null)
            addExplosions(explosion, _field.removeStones(barriers));
        else
            foreach (var barrier in barriers)
                listExploded[barrier] = true;
    }

    /// <summary>The blockers beside one explosion, or beside the bonus stone that it created; none for most.</summary>
    public virtual List<GameStone>? selectBarriers(Explosion explosion, bool test)
    {
        var centre = explosion.isBonus ? explosion.createdBonus : explosion.stone;
        if (centre == null || explosion.isSuper || explosion.markOnly || explosion.bisableBariersSelect
            || !centre.stoneType.canMatch || centre.getBlockersLevel() != 0)
            return null;

        List<GameStone>? barriers = null;
        foreach (var direction in Direction.NORMAL)
        {
            var near = _field.getStoneNear(centre.posX, centre.posY, direction, SelectType.ACTIVE_FIELD);
            if (near != null && addRules(centre, near, explosion.parentEffect, test))
                (barriers ??= []).Add(near);
        }
        return barriers;
    }

    /// <summary>Whether a blast of this kind damages the neighbour of a stone that it exploded.</summary>
    public virtual bool addRules(GameStone stone, GameStone near, ExplosionEffect blast, bool test) =>
        groupARules(stone, near, blast)
        || groupBRules(near, blast)
        || groupCRules(near, blast)
        || groupDRules(stone, near, test);

    // Plates, milk, chests, horns, inkwells, ghosts, columns and platform triggers

    public virtual bool groupARules(GameStone stone, GameStone near, ExplosionEffect blast)
    {
        if (near.exploded && blast != ExplosionEffect.SUPER && !near.destroyFromSquare)
            return false;
        return blast.aGroup && (groupA(near) || checkTrigerActive(near, stone.stoneType));
    }

    public virtual bool groupA(GameStone near)
    {
        var kind = near.stoneType;
        var strongGhost = kind == StoneType.GHOST && near.getLevel() > 1;
        return (kind.hitBeside == HitBeside.BY_MATCHES && !strongGhost) || _columnController.availableExplode(near);
    }

    /// <summary>Whether the trigger of a platform waits for stones of this kind, or still lies under a covering.</summary>
    public static bool checkTrigerActive(GameStone near, StoneType kind)
    {
        if (near.platformTrigger?.activeType?.stoneType is not { } wanted)
            return false;
        return wanted == kind || (wanted == StoneType.RANDOM && kind.regular) || near.getBlockersLevel() > 0;
    }

    // Water, fish and coverings

    public virtual bool groupBRules(GameStone near, ExplosionEffect blast)
    {
        if (near.exploded && blast != ExplosionEffect.SWIPE && blast != ExplosionEffect.SUPER)
            return false;
        return blast != ExplosionEffect.SUPER_SUPER && groupB(near);
    }

    public virtual bool groupB(GameStone near)
    {
        if (near.stoneType.hitBeside == HitBeside.BY_ALL || near.explodedCount < near.amberLevel || near.explodedCount < near.sandLevel)
            return true;
        return near.explodedCount < near.inkElementLevel && near.stoneType != StoneType.LOCK;
    }

    // Swirls

    public static bool groupCRules(GameStone near, ExplosionEffect blast) =>
        !near.exploded && near.stoneType.hitBeside == HitBeside.ONCE_BY_MATCHES && blast.cGroup;

    // Flowers

    public virtual bool groupDRules(GameStone stone, GameStone near, bool test)
    {
        if (near.stoneType.hitBeside != HitBeside.BY_ITS_COLOURS || stone.silentExplode)
            return false;
        return _flowerController.removeFlowerColor(stone, near, null, test) || near.explodedCount < near.netLevel;
    }

    /// <summary>Hangs the damaged blockers below the explosion that damaged them.</summary>
    public virtual void addExplosions(Explosion explosion, List<GameStone> barriers)
    {
        foreach (var barrier in barriers)
        {
            barrier.explodeIteration++;
            explosion.addExplosion(barrier, barrier.stoneType == StoneType.MILK ? ExplosionEffect.MILK : ExplosionEffect.BARRIER);
        }
    }

    static HashSet<StoneType> group(HitBeside what) => [.. StoneType.kinds.FindAll(kind => kind.hitBeside == what)];
}
