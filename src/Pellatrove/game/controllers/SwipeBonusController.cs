namespace pellatrove.game.controllers;

/// <summary>The bonus stones that a swiped chain changes and creates.</summary>
[NotBuiltYet]
public class SwipeBonusController
{
    /// <summary>Applies the rules of a chain to the combination that was made of it.</summary>
    public virtual void updateCombination(Combination combination)
    {
    }
}
