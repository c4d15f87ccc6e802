using System.Collections.Generic;
using pellatrove.game.controllers;
using pellatrove.game.requirements;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>The opponent that plays on the same board.</summary>
[NotBuiltYet]
public class BossAIController : MechanicToCome
{
    /// <summary>The opponent's goals that count stones, by the name of the kind that they count.</summary>
    public virtual Dictionary<string, LevelRequirement> bossStoneCheckers() => [];

    /// <summary>The travelling stones that count for the side whose turn it is; none outside such a fight.</summary>
    public virtual Dictionary<StoneEffect, bool>? currentMotionEffects() => null;

    public virtual void update()
    {
    }

    public virtual bool isBossLevel => false;

    /// <summary>Whether a goal counts what the opponent does, or what the player does in such a fight.</summary>
    public virtual bool isBossCounter(LevelRequirement requirement) => false;
    public virtual bool isUserCounter(LevelRequirement requirement) => false;

    /// <summary>What the player has to do in such a fight.</summary>
    public virtual List<LevelRequirement> userReq => [];

    /// <summary>The opponent loses the bonuses that it was about to get.</summary>
    public virtual void resetBonuses()
    {
    }

    /// <summary>The goal that describes the opponent.</summary>
    public virtual LevelRequirement? boss => null;

    /// <summary>The opponent's scoreboard.</summary>
    public virtual LevelCounter? bossCounter => null;
}
