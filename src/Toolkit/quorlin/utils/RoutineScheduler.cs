using System.Collections;
using Platform;

namespace quorlin.utils;

/// <summary>Runs routines a step a frame, so that long work holds up none.</summary>
/// <remarks>
/// A step yields what the routine waits for: a whole number of frames, seconds as a float, another routine, or nothing for the next frame.
/// </remarks>
public class RoutineScheduler : Script
{
    /// <summary>The newest comes first.</summary>
    readonly List<RoutineNode> _routines = [];

    int currentFrame;
    float currentTime;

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
        AddRoutine(node);
        return node;
    }

    public void AddRoutine(RoutineNode node) => _routines.Insert(0, node);

    public void RemoveRoutine(RoutineNode node) => _routines.Remove(node);

    public void StopAllRoutines() => _routines.Clear();

    public override void EachFrame() => UpdateAllRoutines(Clock.Frame, (float)Clock.SinceStart);

    /// <summary>Those started on the way begin in the next frame.</summary>
    public void UpdateAllRoutines(int frame, float time)
    {
        (currentFrame, currentTime) = (frame, time);
        if (!HasRoutines)
            return;
        foreach (var node in _routines.ToArray())
        {
            // A step may have stopped others.
            if (_routines.Contains(node) && !node.isWaiting(frame, time))
                UpdateRoutine(node);
        }
    }

    /// <summary>Lets a routine take one step, whatever it waits for.</summary>
    public void UpdateRoutine(RoutineNode node)
    {
        try
        {
            node.step(currentFrame, currentTime);
        }
        finally
        {
            if (node.finished)
                RemoveRoutine(node);
        }
    }
}
