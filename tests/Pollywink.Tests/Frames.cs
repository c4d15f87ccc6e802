using System;
using System.Threading;
using Platform;

namespace Pollywink.Tests;

static class Frames
{
    /// <summary>Plays up to a minute. Files are read meanwhile.</summary>
    public static void until(Func<bool> condition)
    {
        for (var left = 60 * 60; !condition(); left--)
        {
            if (left == 0) throw new TimeoutException(string.Join('\n', Host.Faults));
            Host.Step(1 / 60f);
            Thread.Sleep(1);
        }
    }
}
