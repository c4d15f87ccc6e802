namespace pellatrove.game.controllers;

/// <summary>Mirror cells.</summary>
[NotBuiltYet]
public class MirrorController
{
    public virtual void updateStone(GameStone stone)
    {
    }

    public virtual void updateAllStones()
    {
    }

    /// <summary>Repeats the explosions of mirrored stones.</summary>
    public virtual void updateExplosion(Explosion explosion)
    {
    }

    /// <summary>Gives two swapped bonus stones the state of the mirror cell that one of them stands on.</summary>
    public virtual void superComboStones(GameStone stone1, GameStone stone2)
    {
    }

    public virtual void setupSource()
    {
    }
}
