using pellatrove.game.data;

namespace pellatrove.tutorial;

/// <summary>What a message of the tutorial is about.</summary>
/// <param name="immidiately">Start without waiting.</param>
public record TutorialEventData(bool immidiately = false, int level = 0)
{
    /// <summary>The stones that the player may move.</summary>
    public AvailableMoveStonesCommandData? moveStones;
}
