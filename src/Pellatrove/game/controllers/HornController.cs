namespace pellatrove.game.controllers;

/// <summary>Horns.</summary>
[NotBuiltYet]
public class HornController
{
    public virtual void updateHornCount(bool force = false)
    {
    }
}
