using System.Runtime.InteropServices;

namespace Platform;

/// <summary>The platform under the game: starts it, runs its frames and plays the player's part in tests.</summary>
public static partial class Host
{
    static SdlWindow? _window;
    static Node? _lasting;

    public static HostMode Mode { get; private set; }

    /// <summary>Whether the window fills the screen.</summary>
    public static bool FullScreen
    {
        get => _window?.FullScreen ?? field;
        set
        {
            field = value;
            _window?.FullScreen = value;
        }
    }

    internal static void ShowHand(bool isHand) => _window?.ShowHand(isHand);

    /// <summary>Errors and exceptions since the start of a run without a window. A test that expects none checks that this is empty.</summary>
    public static IEnumerable<string> Faults => Log is MemoryLog log
        ? log.Entries.Where(static e => e.Kind >= LogKind.Error).Select(static e => $"{e.Message}\n{e.Stack}")
        : [];

    /// <summary>Starts afresh: whatever ran before is gone.</summary>
    /// <exception cref="NotSupportedException">This computer can't show the game; the message is for the player.</exception>
    public static void Start(HostMode mode, int width = 850, int height = 640, string title = "") => Start(mode, width, height, title, null, null);

    static void Start(HostMode mode, int width, int height, string title, WindowMemory? memory, OnlyCopy? copy)
    {
        Reset();
        Mode = mode;
        Surface.Resize(width, height);
        if (copy != null)
            SafeFile.Begin(copy);
        if (mode != HostMode.Headless)
            OpenWindow(title, width, height, memory);
        if (mode == HostMode.Window)
            UseComputer();
        if (Device is Computer computer)
            SdlWindow.Describe(computer);
        Eye.HalfHeight = Surface.Height / 2;
        Eye.Place = new Vec3(Surface.Width * 0.5f, -Surface.Height * 0.5f);
        Scripts.Failed += App.Log;
        TweenEngine.Failed += App.Log;
        _lasting = new Node("program");
        EachFrame(Turns.Tweens, TweenEngine.Advance);
    }

    /// <summary>Runs exactly one frame, without waiting.</summary>
    public static void Step(float seconds = 1 / 60f)
    {
        RunFrame(seconds);
        Present();
    }

    /// <summary>Calls <paramref name="action"/> in every frame and every scene, until <see cref="Reset"/>.</summary>
    /// <param name="turn">One of <see cref="Turns"/>.</param>
    public static void EachFrame(int turn, Action<float> action)
    {
        var call = (_lasting ?? throw new InvalidOperationException("The host has not been started.")).Add<FrameCall>();
        (call.At, call.Action) = (turn, action);
    }

    public static string Listing() => Renderer.Listing();

    /// <summary>Puts the process back to its first state, for the next test.</summary>
    public static void Reset()
    {
        LogConsole.Reset();
        TextEntry.Reset();
        StandInWindow.Open?.Close();
        Renderer.Reset();
        Renderer.Device.Dispose();
        Renderer.Device = new NullDevice();
        _window?.Dispose();
        (_window, _lasting, _pointedDown) = (null, null, false);
        (FullScreen, Clipboard) = (false, "");
        Scripts.Failed -= App.Log;
        TweenEngine.Reset();
        Scenes.Reset();
        InputQueue.Clear();
        Pointer.Reset();
        Keys.NextFrame();
        Clock.Reset();
        FrameTimes.On = false;
        DeviceFont.Reset();
        App.Reset();
        ResetServices();
        Mode = HostMode.Headless;
    }

    static void OpenWindow(string title, int width, int height, WindowMemory? memory)
    {
        _window = SdlWindow.Create(title, width, height, visible: Mode == HostMode.Window, memory);
        _window.MeasureSurface();
        Renderer.Device = new GlDevice(SdlWindow.FindFunction, SideContext.TryCreate());
        // Windows takes the icon from the program's file, where it is drawn in every size.
        if (Mode == HostMode.Window && !OperatingSystem.IsWindows())
            _window.ShowIcon();
    }

    /// <summary>Says which memory the program keeps once it is free. For tests, which load everything again and again, that would take longer.</summary>
    internal static void TuneMemory()
    {
        const int trimThreshold = -1, mmapThreshold = -3;
        // Software drawing takes up to 36 MB for a frame. To give them back and ask for them again would cost more than the drawing.
        _ = mallopt(trimThreshold, 48 << 20);
        // The room of decoded pictures goes back to the system at once, or it would be kept for others.
        _ = mallopt(mmapThreshold, 1 << 20);

        [DllImport("libc.so.6")]
        static extern int mallopt(int option, int value);
    }

    static void Present()
    {
        // An unseen frame stays readable. What is left of a presented one is up to the driver.
        if (Mode == HostMode.Window)
            _window!.Present();
        Renderer.Device.AwaitEarlierFrame();
    }

    /// <summary>Everything of one frame but its presenting.</summary>
    static void RunFrame(float seconds)
    {
        _window?.ReadEvents();
        RunGame(seconds);
    }

    /// <summary>The order is fixed: game code relies on it.</summary>
    static void RunGame(float seconds)
    {
        Clock.Advance(seconds);
        InputQueue.BeginFrame();
        var place = FrameTimes.Enter("scenes");
        Scenes.CarryOutLoad(_lasting!);
        FrameTimes.Leave(place);
        Scripts.Begin();
        Scripts.EachFrame();
        Scripts.AfterFrame();
        LogConsole.Refresh();
        TextEntry.Open?.Refresh();
        StandInWindow.Open?.Refresh();
        place = FrameTimes.Enter("drawing");
        Renderer.DrawFrame();
        FrameTimes.Leave(place);
    }
}
