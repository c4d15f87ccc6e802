namespace pellatrove.game.controllers;

/// <summary>Ink on cells, and ink elements on stones.</summary>
[NotBuiltYet]
public class InkController
{
    public virtual void updateInkCounter()
    {
    }

    public virtual void updateInkElementsCount(bool force = false)
    {
    }
}
