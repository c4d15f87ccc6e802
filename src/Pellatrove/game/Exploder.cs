namespace pellatrove.game;

/// <summary>Explodes combinations on the board and tells the views what happened.</summary>
[NotBuiltYet]
public class Exploder
{
    /// <summary>Counts the goal mark of a stone and takes it off.</summary>
    public virtual void addMarkExplosion(Explosion parent, GameStone stone)
    {
    }
}
