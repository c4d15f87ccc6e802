namespace pellatrove.game.controllers;

/// <summary>Mirror cells.</summary>
[NotBuiltYet]
public class MirrorController
{
    public virtual void updateStone(GameStone stone)
    {
    }
}
