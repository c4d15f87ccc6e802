using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>All that wakes up when the player hesitates: hints, the friends' help, glows, and stones that stir.</summary>
public interface IHintViews
{
    /// <param name="delay">Seconds until the first hint.</param>
    void startTimers(float delay) { }

    /// <summary>No more hints; stones go on stirring, after a full pause.</summary>
    void stopTimers() { }

    void lockHints() { }

    /// <param name="friendHelp">The friends may help again, too.</param>
    void unlockHints(float delay, bool friendHelp) { }

    /// <summary>Points at a move at once.</summary>
    void showRegular(Combination move) { }
}
