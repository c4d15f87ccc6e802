using Platform;

namespace Benchmarks;

/// <summary>Measures the frames of a moving scene, and prints what the middle one takes.</summary>
static class FrameTimes
{
    const int Frames = 300;

    /// <param name="frame">Draws the frame of a number and gives its milliseconds.</param>
    public static void Print(string name, string scene, Func<int, double> frame)
    {
        for (var i = 0; i < 120; i++)
            frame(i);

        var times = new double[Frames];
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            times[i] = frame(i);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        Array.Sort(times);
        Console.WriteLine(FormattableString.Invariant(
            $"{name}: {times[Frames / 2]:0.00} ms a frame, drawn, for {scene}, fastest {times[0]:0.00} ms, {Renderer.DrawCalls} draw calls, {allocated / Frames} bytes allocated a frame"));
    }

    /// <summary>Runs a frame and waits until its picture is there: without a graphics card, most of the work comes after the draw calls.</summary>
    public static void Step()
    {
        Host.Step();
        Span<Rgba8> corner = stackalloc Rgba8[1];
        Renderer.Device.ReadPixels(0, 1, 1, corner);
    }
}
