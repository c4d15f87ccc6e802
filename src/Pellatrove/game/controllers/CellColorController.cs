namespace pellatrove.game.controllers;

/// <summary>Cells that stones paint in one of two colours.</summary>
[NotBuiltYet]
public class CellColorController
{
    public virtual void updateCountOnField()
    {
    }
}
