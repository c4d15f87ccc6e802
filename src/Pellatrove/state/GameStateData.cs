using pellatrove.domain;
using pellatrove.domain.speak;

namespace pellatrove.state;

/// <summary>What a screen is told when it is asked for.</summary>
public class GameStateData
{
    /// <summary>No seed is given: a level draws one.</summary>
    public const int NO_SEED = -1;

    /// <summary>The server opens the level if the player hasn't come so far.</summary>
    public bool addLevel;

    /// <summary>The level is begun again from within itself.</summary>
    public bool reload;

    /// <summary>The same seed and the same moves give the same level.</summary>
    public int replaySeed = NO_SEED;

    /// <summary>How often the player had lost the level in a row when it was recorded.</summary>
    public int replayLoseStreak;

    /// <summary>Where the map opens.</summary>
    public LocationData? location;

    /// <summary>The map points to the stars that were just earned.</summary>
    public bool showStarsHint;

    public SpeakData? speakData;
}
