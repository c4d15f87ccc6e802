namespace pellatrove.game.controllers;

/// <summary>Ink on cells, and ink elements on stones.</summary>
[NotBuiltYet]
public class InkController : MechanicToCome
{
    /// <summary>Counts the inked cells and the ink elements that explosions cleared.</summary>
    public const string INK_ELEMENT_DESTROY = LevelCounter.INK_ELEMENT + "_destroy";

    public virtual void updateInkCounter()
    {
    }

    public virtual void updateInkElementsCount(bool force = false)
    {
    }
}
