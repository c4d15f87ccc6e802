using System.Runtime;
using System.Runtime.InteropServices;

namespace Walk;

/// <summary>The milliseconds that the calling thread has worked so far; all that it waited for other programs is left out.</summary>
/// <param name="Compiling">Making machine code of methods.</param>
/// <param name="Collecting">Waiting for the garbage collector.</param>
readonly record struct Work(double Total, double Compiling, double Collecting)
{
    const int ThisThread = 3;

    public static Work SoFar => new(
        OperatingSystem.IsLinux() && GetTime(ThisThread, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Environment.CpuUsage.TotalTime.TotalMilliseconds,
        JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
        GC.GetTotalPauseDuration().TotalMilliseconds);

    public static Work operator -(Work later, Work earlier) =>
        new(later.Total - earlier.Total, later.Compiling - earlier.Compiling, later.Collecting - earlier.Collecting);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out Moment time);

    struct Moment
    {
        public nint Seconds, Nanoseconds;
    }
}
