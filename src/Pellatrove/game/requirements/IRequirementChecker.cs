namespace pellatrove.game.requirements;

/// <summary>Knows all about the goals of one type: what counts for them, and when they are reached.</summary>
public interface IRequirementChecker
{
    /// <summary>The type of goals that it serves.</summary>
    string requirementType { get; }

    /// <param name="forModeTrigger">True when a camera asks. The counter then holds what has happened since it came.</param>
    bool isComplete(LevelRequirement requirement, LevelCounter counter, bool? forModeTrigger = null);

    /// <summary>From 0 to 1.</summary>
    double progress(LevelRequirement requirement, LevelCounter counter);

    /// <summary>The name of what the goal wants.</summary>
    string? subType(LevelRequirement requirement);

    /// <summary>Whether the goal wants this stone.</summary>
    bool isStoneGoal(LevelRequirement requirement, GameField field, GameStone stone);

    /// <summary>Whether the goal is judged by this counter.</summary>
    bool goalCounterKey(LevelRequirement requirement, string key);

    /// <summary>The number on the goal's panel.</summary>
    int count(LevelRequirement requirement, LevelCounter counter);

    /// <summary>Forgets what it remembered for the current move.</summary>
    void reset();
}
