using System.Collections.Generic;
using pellatrove.game.requirements;

namespace pellatrove.game.controllers;

/// <summary>The goals of the current level.</summary>
[NotBuiltYet]
public class LevelCompleteController
{
    /// <summary>"won", "lost", "boss_won", or another text while play goes on.</summary>
    public virtual string getStatus() => "";

    /// <summary>The player's goals that count stones, by the name of the kind that they count.</summary>
    public virtual Dictionary<string, LevelRequirement> stoneCheckers() => [];

    /// <summary>Whether one of these goals still wants stones of a kind.</summary>
    public virtual bool stoneActive(string stoneType, Dictionary<string, LevelRequirement> stoneCheckers) => false;

    public virtual void resetCheckers()
    {
    }
}
