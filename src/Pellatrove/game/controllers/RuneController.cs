using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Runes, which leave the board through its exits.</summary>
[NotBuiltYet]
public class RuneController
{
    /// <summary>A combination for each rune that has reached an exit.</summary>
    public virtual List<Combination> haveCompletedRunes() => [];
}
