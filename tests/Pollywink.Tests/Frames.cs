using System.Threading;
using Platform;

namespace Pollywink.Tests;

static class Frames
{
    /// <summary>Plays up to a minute. Files are read meanwhile.</summary>
    /// <param name="endsAtFaults">Whether there is nothing more to wait for after one.</param>
    public static void until(Func<bool> condition, bool endsAtFaults = false) => Patience.Until(condition, () =>
    {
        if (endsAtFaults && Host.Faults.Any()) throw new InvalidOperationException(string.Join('\n', Host.Faults));
        Host.Step(1 / 60f);
        Thread.Sleep(1);
    });
}
