using System.Diagnostics;
using System.Threading;

namespace Platform;

/// <summary>Waits for what other threads do.</summary>
static class Wait
{
    public static bool Until(Func<bool> done, int seconds = 10)
    {
        for (var time = Stopwatch.StartNew(); time.Elapsed.TotalSeconds < seconds; Thread.Sleep(1))
        {
            if (done())
                return true;
        }
        return done();
    }
}
