using System.Diagnostics;
using System.Threading;
using pellatrove;
using pellatrove.loader;
using pellatrove.misc;
using Platform;
using pollywink.ui.constructor.fonts;
using quorlin;
using quorlin.display;
using quorlin.utils;

namespace Benchmarks;

/// <summary>All packs of a level and its dialogs, as they come while a picture with a moving bar is shown.</summary>
static class Loading
{
    const int Frames = 200;
    const double FrameTime = 1000 / 60.0;

    public static void Run()
    {
        Host.Start(HostMode.OffScreen);
        _ = new Quorlin(new Sprite());
        new Node("loading").Add<RoutineScheduler>();
        ApplicationConfig.getInstance().init(new ValueMap { [ApplicationConfig.MOBILE] = true, [ApplicationConfig.LANG] = "en" });
        _ = new PollywinkBitmapFontsManager();
        var packs = new CoreLoader();
        packs.loadCommonData();
        packs.loadLanguage();
        packs.loadFieldSound();
        packs.loadFieldBackground(0);
        packs.loader.start();
        packs.loadFieldGfxCore();

        var (longest, last) = (0.0, 0);
        for (var frame = 1; frame <= Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            Host.Step();
            var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            longest = Math.Max(longest, time);
            if (!packs.commonCoreReady) last = frame;
            if (time < FrameTime) Thread.Sleep((int)(FrameTime - time));
        }
        Console.WriteLine(FormattableString.Invariant($"loading: {last} frames for all packs, the longest {longest:0.0} ms"));
        Host.Reset();
    }
}
