using System.Collections;
using System.Collections.Generic;
using Platform;

namespace quorlin.utils;

/// <summary>Runs routines a step a frame, so that long work holds up none.</summary>
/// <remarks>
/// A step yields what the routine waits for: a whole number of frames, seconds as a float, another routine, or nothing for the next frame.
/// </remarks>
public class RoutineScheduler : Script
{
    readonly List<RoutineNode> _routines = [];

    /// <summary>The one of the running scene.</summary>
    public static RoutineScheduler? instance { get; private set; }

    public bool HasRoutines => _routines.Count > 0;

    public override void Woken() => instance = this;

    public override void Dropped()
    {
        if (instance == this)
            instance = null;
    }

    public RoutineNode? StartRoutine(IEnumerator? routine)
    {
        if (routine == null)
            return null;
        var node = new RoutineNode(routine);
        _routines.Add(node);
        return node;
    }

    public void StopAllRoutines() => _routines.Clear();

    public override void EachFrame() => UpdateAllRoutines(Clock.Frame, (float)Clock.SinceStart);

    /// <summary>The newest goes first. Those started on the way begin in the next frame.</summary>
    public void UpdateAllRoutines(int frame, float time)
    {
        for (var i = _routines.Count - 1; i >= 0; i--)
        {
            // A step may have stopped them all.
            if (i >= _routines.Count)
                continue;
            var node = _routines[i];
            try
            {
                node.update(frame, time);
            }
            finally
            {
                if (node.finished)
                    _routines.Remove(node);
            }
        }
    }
}
