using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>What a lesson draws over the game.</summary>
[NotBuiltYet]
public interface ITutorialView
{
    /// <summary>Whether the lesson keeps the player from touching this point of the stage.</summary>
    bool hitBlocker(Point globalPoint);
}
