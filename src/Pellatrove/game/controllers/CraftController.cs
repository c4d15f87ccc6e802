namespace pellatrove.game.controllers;

/// <summary>Craft stones, which merge into stronger ones.</summary>
[NotBuiltYet]
public class CraftController
{
    public virtual void updateExplosion(Explosion explosion, Combination combination)
    {
    }
}
