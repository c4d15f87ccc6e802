namespace pellatrove.game.controllers;

/// <summary>Inkwells.</summary>
[NotBuiltYet]
public class InkwellController : MechanicToCome
{
    public virtual void updateInkwellCount(bool force = false)
    {
    }

    /// <summary>Applies one explosion to an inkwell, after the explosions that it caused.</summary>
    public virtual void updateInk(Explosion explosion, bool isChild)
    {
    }
}
