using System.Diagnostics;
using System.Globalization;
using System.IO;
using Platform;

namespace Walk;

/// <summary>What the player has seen: a picture of each new thing, and a line for whatever happens.</summary>
sealed class Diary : IDisposable
{
    const double SlowFrame = 100;

    readonly string _folder;
    readonly StreamWriter _text;
    readonly HashSet<string> _seen;
    readonly Stopwatch _frame = new();
    Work _worked;

    public Diary(string folder)
    {
        _folder = folder;
        _text = new StreamWriter(Path.Combine(folder, "walk.txt"), append: true) { AutoFlush = true };
        _seen = [.. Directory.EnumerateFiles(folder, "*.png").Select(static file => Path.GetFileNameWithoutExtension(file)[4..])];
    }

    /// <summary>How many things the player should never have met.</summary>
    public int Faults { get; private set; }

    /// <summary>Seconds in the game since its start.</summary>
    public double Time { get; private set; }

    public void BeginFrame(float seconds)
    {
        Time += seconds;
        var (worked, (_, first)) = (Work.SoFar, FrameTimes.Take());
        var last = worked - _worked;
        if (Math.Min(last.Total, _frame.Elapsed.TotalMilliseconds) > SlowFrame)
        {
            Write(FormattableString.Invariant(
                $"slow frame: {last.Total:0} ms of work, {last.Compiling:0} ms of it compiling; {last.Collecting:0} ms of waiting for the garbage collector; {first}"));
        }
        _worked = worked;
        _frame.Restart();
    }

    public void Fault(string what)
    {
        Faults++;
        Write("FAULT: " + what);
    }

    public void Write(string line)
    {
        var text = string.Create(CultureInfo.InvariantCulture, $"{Time,7:0.0}  {line}");
        _text.WriteLine(text);
        Console.WriteLine(text);
    }

    public bool IsNew(string thing) => !_seen.Contains(thing);

    /// <summary>Saves a picture.</summary>
    /// <returns>The megabytes in use: the game's own, and all of the process.</returns>
    public string Draw(string thing)
    {
        _frame.Stop();
        _seen.Add(thing);
        var picture = Capture.Scene(readable: true);
        File.WriteAllBytes(Path.Combine(_folder, $"{_seen.Count:000} {thing}.png"), picture.ToPng());
        picture.Remove();
        var memory = $"{GC.GetTotalMemory(forceFullCollection: true) >> 20} of {Environment.WorkingSet >> 20} MB";
        _frame.Start();
        return memory;
    }

    public void Dispose() => _text.Dispose();
}
