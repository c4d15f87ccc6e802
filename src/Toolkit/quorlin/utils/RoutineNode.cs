/*
 * Wraps an enumerator and turns each value that it yields into one condition to wait for: a frame,
 * a time or another routine. RoutineScheduler.UpdateAllRoutines asks isWaiting before it calls
 * step, which clears the old condition, advances the enumerator once and stores the next
 * condition.
 */
using System.Collections;

namespace quorlin.utils;

/// <summary>A started routine. Another routine may yield it to wait for its end.</summary>
public class RoutineNode(IEnumerator fiber)
{
    const int NONE = -1;

    int _waitForFrame = NONE;
    float _waitForTime = NONE;
    RoutineNode? _waitForRoutine;

    public bool finished { get; private set; }

    /// <summary>
    /// A condition left at NONE never holds the routine back, as frames and times from 0 on aren't
    /// below -1.
    /// </summary>
    internal bool isWaiting(int frame, float time) =>
        frame < _waitForFrame || time < _waitForTime || _waitForRoutine is { finished: false };

    internal void step(int frame, float time)
    {
        (_waitForFrame, _waitForTime, _waitForRoutine) = (NONE, NONE, null);

        // A step that throws ends the routine too.
        finished = true;
        if (!fiber.MoveNext())
            return;
        finished = false;
        switch (fiber.Current)
        {
            case null: _waitForFrame = frame + 1; break;
            // Yielding 3 in frame 10 stores 13: the routine still waits in frame 12 and goes on in
            // 13.
            case int frames: _waitForFrame = frame + frames; break;
            case float seconds: _waitForTime = time + seconds; break;
            case RoutineNode other: _waitForRoutine = other; break;
            case var other: throw new ArgumentException($"A routine can't wait for {other.GetType().Name}");
        }
    }
}
