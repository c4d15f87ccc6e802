using pellatrove.game.requirements;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>A task of a boss fight that the player can see, and in how many moves its turn comes.</summary>
public class BossFightData(LevelRequirement requirement)
{
    public LevelRequirement requirement { get; } = requirement;
    public int queue => requirement.queue;

    public int movesToActive { get; private set; }

    /// <summary>Only then it hurts the boss.</summary>
    public bool availableDamage => movesToActive == 0;

    /// <summary>The task has lost its place in the order, or never had one.</summary>
    public bool needUpdateMoves { get; set; } = true;

    /// <summary>Its turn has just come.</summary>
    public bool decrementComplete { get; set; }

    public virtual void updateMovesToActive(int value) => (movesToActive, needUpdateMoves) = (value, false);

    public virtual void decrementMoves()
    {
        if (movesToActive > 0 && --movesToActive == 0) decrementComplete = true;
    }
}
