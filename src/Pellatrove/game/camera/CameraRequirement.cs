using pellatrove.game.requirements;

namespace pellatrove.game.camera;

/// <summary>A goal that must be met before the window of a large board moves on.</summary>
public record CameraRequirement(LevelRequirement requirement)
{
    /// <summary>The goal counts only while one of its counters is switched on.</summary>
    public bool activeRequirement { get; set; }

    /// <summary>The goal counts as met when the board cannot meet it any more.</summary>
    public bool checkFeasibility { get; set; }

    /// <summary>None before <see cref="resetCounters"/>.</summary>
    public List<CameraRequirmentCounter>? counters { get; private set; }

    /// <summary>Needs <see cref="resetCounters"/> first.</summary>
    public virtual void addCounter(CameraRequirmentCounter counter) => counters!.Add(counter);

    public virtual void resetCounters() => counters = [];
}
