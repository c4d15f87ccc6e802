using System.Diagnostics;
using System.Threading;
using Platform;

/// <summary>Waits for what a game does beside its frames, such as reading files. A busy computer takes its time for that.</summary>
static class Patience
{
    static readonly TimeSpan LONGEST = TimeSpan.FromSeconds(60);

    /// <summary>Plays frames until it comes. It never does when the game's clock and the real one say so.</summary>
    /// <param name="frames">How long it takes at most by the game's clock.</param>
    public static void Until(Func<bool> condition, Action frame, int frames = 60 * 60)
    {
        for (var time = Stopwatch.StartNew(); !condition(); frame())
        {
            if (frames-- > 0) continue;
            if (time.Elapsed > LONGEST) throw new TimeoutException(string.Join('\n', (Host.Log as MemoryLog)?.Entries.TakeLast(40).Select(static e => e.Message) ?? []));
            Thread.Sleep(10);
        }
    }
}
