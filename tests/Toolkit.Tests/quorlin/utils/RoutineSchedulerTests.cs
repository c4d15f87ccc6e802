using System.Collections;
using quorlin.utils;
using Xunit;

namespace Toolkit.Tests.quorlin.utils;

public class RoutineSchedulerTests
{
    readonly RoutineScheduler _scheduler = new();
    readonly List<string> _steps = [];
    int _frame;

    IEnumerator steps(string name, params object?[] waits)
    {
        foreach (var wait in waits)
        {
            _steps.Add(name);
            yield return wait;
        }
        _steps.Add($"{name} ends");
    }

    /// <summary>Runs one frame of 0.25 seconds and tells who took a step.</summary>
    string next()
    {
        _steps.Clear();
        _frame++;
        _scheduler.UpdateAllRoutines(_frame, _frame * 0.25f);
        return string.Join(", ", _steps);
    }

    [Fact]
    public void RoutinesWaitForWhatTheyYield()
    {
        var a = _scheduler.StartRoutine(steps("a", null, 0.5f));
        _scheduler.StartRoutine(steps("b", a));
        _scheduler.StartRoutine(steps("c", 2));

        Assert.Equal("c, b, a", next());
        Assert.Equal("a", next());
        Assert.Equal("c ends", next());
        Assert.Equal("a ends", next());
        Assert.Equal("b ends", next());
        Assert.False(_scheduler.HasRoutines);
    }

    /// <summary>Nobody else loses a step by it.</summary>
    [Fact]
    public void ARoutineMayEndAnotherOrLetItGoOn()
    {
        var a = _scheduler.StartRoutine(steps("a", 1, 1))!;
        _scheduler.StartRoutine(steps("b", 1, 1));
        var c = _scheduler.StartRoutine(steps("c", 9))!;

        IEnumerator act()
        {
            _scheduler.UpdateRoutine(c);
            _scheduler.RemoveRoutine(c);
            yield return null;
            _scheduler.AddRoutine(c);
        }

        _scheduler.StartRoutine(act());
        Assert.Equal("c, b, a", next());
        _scheduler.RemoveRoutine(a);
        Assert.Equal("b", next());
        _scheduler.UpdateRoutine(c);
        Assert.True(c.finished);
    }

    [Fact]
    public void ARoutineMayStopAllOthers()
    {
        IEnumerator stop()
        {
            _scheduler.StopAllRoutines();
            yield return null;
        }

        _scheduler.StartRoutine(steps("a", 1));
        _scheduler.StartRoutine(stop());

        Assert.Equal("", next());
        Assert.Equal("", next());
    }
}
