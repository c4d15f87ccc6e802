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

    /// <summary>The first goal, of the player or of the opponent, that counts under this name.</summary>
    public virtual LevelRequirement? getRequirmentByType(string name, bool isPlayer) => null;

    /// <summary>Whether the level has a goal of a type and, if given, of a subtype or for a kind of stone.</summary>
    public virtual bool hasRequirment(string type, string? subType = null) => false;

    /// <summary>Asks anew whether a goal is reached.</summary>
    public virtual bool isRequirementComplete(LevelRequirement requirement) => false;
}
