using pellatrove.game.data;

namespace pellatrove.tutorial;

/// <summary>What a message of the tutorial is about.</summary>
public class TutorialEventData(bool immidiately = false, int level = 0)
{
    /// <summary>Start without waiting.</summary>
    public bool immidiately = immidiately;

    public int level = level;

    /// <summary>The stones that the player may move.</summary>
    public AvailableMoveStonesCommandData? moveStones;
}
