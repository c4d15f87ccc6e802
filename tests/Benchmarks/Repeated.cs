using System.Diagnostics;

namespace Benchmarks;

/// <summary>Repeats some work, and prints what each time takes.</summary>
static class Repeated
{
    public static void Print(string name, int rounds, Action work)
    {
        for (var warmUp = Stopwatch.StartNew(); warmUp.ElapsedMilliseconds < 300;) work();
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < rounds; i++) work();
        var microseconds = watch.Elapsed.TotalMicroseconds / rounds;
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / rounds;
        Console.WriteLine(FormattableString.Invariant($"{name}: {microseconds:0.000} µs, {allocated} bytes"));
    }
}
