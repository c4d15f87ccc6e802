using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Flowers that collect the colours they want.</summary>
[NotBuiltYet]
public class FlowerController
{
    /// <summary>The first open colour of a flower that the stone would fill, -1 when there is none.</summary>
    public static int indexOfFlowerColor(GameStone gameStone, GameStone flowerStone, ExplosionEffect? effect) => -1;

    public virtual void updateSpawnFlower(GameStone stone, bool random)
    {
    }

    /// <summary>Lets the flowers among the exploded stones collect; changes the list in place.</summary>
    public virtual void filterExplodeStones(List<GameStone> gameStones, List<GameStone> explodedStones,
        ExplosionEffect? effect, Explosion? parentExplosion)
    {
    }

    /// <summary>Lets a flower collect the colour of a stone beside it; a test only tells whether it would.</summary>
    public virtual bool removeFlowerColor(GameStone gameStone, GameStone flowerStone, ExplosionEffect? effect, bool test = false) =>
        false;

    /// <summary>Lets each flower collect its next colour, or all of them.</summary>
    public virtual void removeRandomFlowerColor(List<GameStone> stones, bool all = false)
    {
    }

    /// <summary>Applies an explosion step to the flowers that it hit.</summary>
    public virtual void updateExplosions(List<Explosion> explosions)
    {
    }

    /// <summary>Shows the flowers that the window has come to.</summary>
    /// <param name="forceVisible">All of them, because the window is about to move.</param>
    public virtual void updateCrateFlowers(bool forceVisible)
    {
    }

    public virtual void setupSource()
    {
    }
}
