using System.Diagnostics;

namespace pellatrove.misc;

/// <summary>Remembers when things began, by their names. Debuggers can look at it.</summary>
public static class TimeMeter
{
    static readonly Dictionary<string, long> _timers = [];

    public static void start(string name) => _timers[name] = Stopwatch.GetTimestamp();

    /// <param name="reset">The next thing of this name begins now.</param>
    public static void end(string name, bool reset = true)
    {
        if (reset) start(name);
    }
}
