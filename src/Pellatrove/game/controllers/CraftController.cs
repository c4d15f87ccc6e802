/*
 * Rewrites the explosion of a craft stone as a merge or a clearing, chosen by the level of the
 * stone that explodes. Explosions of other stones, and those of a booster, stay as they are.
 */
using injection;

namespace pellatrove.game.controllers;

/// <summary>Craft stones: a match merges them into its main stone, until a match of the last level clears them away.</summary>
public class CraftController
{
    [Injected] protected GameField _field;

    public virtual void updateExplosion(Explosion explosion, Combination combination)
    {
        var stone = explosion.stone;
        if (combination.fromBooster || stone.getStoneType() != StoneType.CRAFT) return;

        // A stone of level 2 merges its neighbours into itself; one of level 1 clears.
        if (stone.getLevel() > 1) merge(explosion);
        else clear(explosion);
    }

    void merge(Explosion explosion)
    {
        explosion.createdBonus = explosion.stone;
        foreach (var child in explosion.explosions)
            if (child.stone.isMovable()) takeIn(child);
    }

    void takeIn(Explosion child)
    {
        // Type and level change before removeStone, so the removal already meets a destroyed craft
        // stone of level 0.
        child.stone.silentExplode = true;
        child.stone.stoneType = StoneType.CRAFT_DESTROYED;
        child.effect = ExplosionEffect.COMBINE_TWEEN;
        child.stone.setLevel(0);
        _field.removeStone(child.stone);
    }

    static void clear(Explosion explosion)
    {
        explosion.stone.silentExplode = true;
        foreach (var child in explosion.explosions)
            if (child.stone.getStoneType() == StoneType.CRAFT) child.stone.silentExplode = true;
    }
}
