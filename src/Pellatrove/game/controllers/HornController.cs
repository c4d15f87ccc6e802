namespace pellatrove.game.controllers;

/// <summary>Horns.</summary>
[NotBuiltYet]
public class HornController : MechanicToCome
{
    public virtual void updateHornCount(bool force = false)
    {
    }
}
