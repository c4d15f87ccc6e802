using System.Collections;
using dorrel.console;
using pellatrove.game;
using pellatrove.windows.dialogManager;
using Platform;

namespace pellatrove.state;

/// <summary>What happens when the player comes to the map: one step after the other, each of them once.</summary>
/// <remarks>
/// A step that throws, or never says that it is done, costs only itself, and the log names it. After the last one the map is the
/// player's.
/// </remarks>
/// <param name="onEnd">Lets the player touch the map.</param>
public class MapShow(DialogManager dialogs, Action onEnd) : IEnumerable<string>
{
    /// <summary>Seconds that a step may take when no dialog is open.</summary>
    public const float PATIENCE = 30;

    const string LOG = "lineActions";

    readonly List<(string name, Action<Action> run)> _steps = [];

    /// <summary>The number of the step that runs.</summary>
    int _current = -1;

    /// <summary>It has asked for a dialog.</summary>
    bool _hasDialog;

    public void Add(Action step) => _steps.Add(made(step));

    /// <param name="step">Calls what it is given when it is done.</param>
    public void Add(Action<Action> step, bool isDue = true)
    {
        if (isDue) _steps.Add((step.Method.Name, step));
    }

    /// <summary>Puts further steps before the one with this name.</summary>
    public MapShow before(string name, params Action[] steps)
    {
        _steps.InsertRange(find(name), Array.ConvertAll(steps, made));
        return this;
    }

    public MapShow before(string name, Action<Action> step)
    {
        _steps.Insert(find(name), (step.Method.Name, step));
        return this;
    }

    public void start() => begin(0);

    /// <summary>The player leaves the map: whatever still answers is too late.</summary>
    public void stop()
    {
        _current = _steps.Count;
        Delayed.killCallsTo1(giveUp);
    }

    /// <summary>A step that has waited for this dialog should have gone on by now. Any other has all its time from here on.</summary>
    public void dialogClosed()
    {
        if (_current < 0 || _current >= _steps.Count) return;

        Delayed.killCallsTo1(giveUp);
        Delayed.call1(_hasDialog ? 0 : PATIENCE, giveUp, _current);
    }

    public IEnumerator<string> GetEnumerator() => _steps.ConvertAll(static step => step.name).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    (object?, int) open => (dialogs.currentWindow(), dialogs.queueWindowsCount);

    void begin(int number)
    {
        // Who answers twice has no say the second time.
        if (number != _current + 1) return;

        _current = number;
        Delayed.killCallsTo1(giveUp);
        if (number == _steps.Count)
        {
            onEnd();
            return;
        }
        var (name, run) = _steps[number];
        Cc.logch(LOG, name);
        Delayed.call1(PATIENCE, giveUp, number);
        _hasDialog = false;
        var before = open;
        try
        {
            run(() => begin(number + 1));
            if (number == _current) _hasDialog = open != before;
        }
        catch (Exception fault)
        {
            skip($"{name} failed: {fault}", number);
        }
    }

    void giveUp(int number)
    {
        if (number != _current) return;

        if (dialogs.currentWindow() != null || dialogs.queueWindowsCount > 0) Delayed.call1(PATIENCE, giveUp, number);
        else skip($"{_steps[number].name} never said that it was done", number);
    }

    void skip(string reason, int number)
    {
        Host.Log.Write(LogKind.Error, "The map: " + reason);
        dialogs.setWaitScreenVisible(false);
        begin(number + 1);
    }

    int find(string name)
    {
        var number = _steps.FindIndex(step => step.name == name);
        return number >= 0 ? number : throw new ArgumentException($"The map's show has no step {name}");
    }

    static (string, Action<Action>) made(Action step) => (step.Method.Name, goOn =>
    {
        step();
        goOn();
    }
    );
}
