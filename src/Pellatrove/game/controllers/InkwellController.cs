namespace pellatrove.game.controllers;

/// <summary>Inkwells.</summary>
[NotBuiltYet]
public class InkwellController
{
    public virtual void updateInkwellCount(bool force = false)
    {
    }
}
