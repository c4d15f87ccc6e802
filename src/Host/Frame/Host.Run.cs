using System.Diagnostics;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;

namespace Platform;

/// <remarks>This part runs the program in its window.</remarks>
public static partial class Host
{
    /// <summary>Milliseconds for what remains when everything is saved: a driver may never come back. Whoever starts the game again waits longer.</summary>
    internal const int LongestEnd = 7000;

    /// <summary>Opens the window and runs until the player closes it. Gives the program's exit code.</summary>
    /// <param name="begin">Defines the scenes and loads the first.</param>
    public static int Run(string title, string[] args, Action begin)
    {
        var options = new RunOptions();
        OnlyCopy? copy;
        WindowMemory? memory = null;
        try
        {
            options = RunOptions.Parse(args);
            ConsoleLog.ShowsMessages = options.ShowsMessages;
            Terminal.HushLibraries();
            if (OperatingSystem.IsLinux())
                App.Guard(TuneMemory);
            copy = OnlyCopy.TryBe(Home, calls: options.IsWatched);
            if (copy == null)
                return 0;
            if (options.RemembersWindow)
                memory = new WindowMemory(Path.Combine(Home, "window.json"));
            Start(HostMode.Window, options.Width, options.Height, title, memory, copy);
        }
        catch (ArgumentException e)
        {
            return Refuse(e);
        }
        catch (Exception e) when (e is NotSupportedException or IOException or UnauthorizedAccessException || e.GetBaseException() is DllNotFoundException)
        {
            // The system's own message names the library in its second line, and then all places where it isn't.
            var reason = e.GetBaseException() is DllNotFoundException missing
                ? $"The game lacks a library, or a part of itself: {missing.Message.Split('\n').Take(2).Last()}"
                : e.Message;
            Console.Error.WriteLine(reason);
            // Who has started the game by a click reads no terminal.
            if (options.IsWatched && Console.IsErrorRedirected)
                App.Guard(() => new SystemAlert().Ask(title, reason, "OK"));
            return 1;
        }
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInstead);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInstead);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInstead);
        if (!options.IsWatched)
            Alert = new MemoryAlert();
        begin();
        Loop(options, copy, memory);
        memory?.Leave(_window!);
        // The window goes first: the disk may take longer. Whatever has been handed to it is safe by now.
        using (new Timer(static _ => Process.GetCurrentProcess().Kill(), null, LongestEnd, Timeout.Infinite))
            Reset();
        DeviceFont.AwaitExpected();
        return 0;
    }

    /// <summary>Says what is wrong with the arguments, and gives the program's exit code.</summary>
    public static int Refuse(ArgumentException e)
    {
        Console.Error.WriteLine($"{e.Message} The game's --help lists all options.");
        return 2;
    }

    /// <summary>A request to end is kept like a closed window. Who presses Ctrl+C twice ends a program that hangs.</summary>
    static void QuitInstead(PosixSignalContext signal)
    {
        var isKey = signal.Signal == PosixSignal.SIGINT;
        // A terminal that is closed asks twice at once, and a desktop that ends has closed the window before it asks so.
        signal.Cancel = !isKey || !App.QuitAsked;
        App.Quit();
        // Windows ends a program whose terminal is closed as soon as this returns, and passes on no second Ctrl+C before.
        SpinWait.SpinUntil(() => EndHeld() || isKey || Mode == HostMode.Headless);
    }

    /// <summary>Ends a game that waits for the player's answer, or for a desktop that is gone.</summary>
    /// <returns>False while it can end by itself.</returns>
    internal static bool EndHeld()
    {
        if (!SdlWindow.TryTake())
            return false;
        Save();
        // An orderly exit would wait for whoever keeps the game.
        Process.GetCurrentProcess().Kill();
        return true;
    }

    /// <summary>All that the end of the program saves.</summary>
    internal static void Save()
    {
        App.TellQuitting();
        ResetServices();
    }

    static void Loop(RunOptions options, OnlyCopy copy, WindowMemory? memory)
    {
        var pace = new Pace(options.Step == 0 && _window!.FollowScreen());
        FrameTimes.On |= options.Slow > 0;
        if (options.Step == 0)
            _window!.DrawsWhileHeld = () => ShowHeld(pace);
        while (!App.QuitAsked && Clock.Frame < options.LastFrame)
        {
            if (options.IsWatched && copy.WasCalled())
                _window!.Raise();
            memory?.Follow(_window!);
            (Sound as DeviceSound)?.Follow();
            if (_window!.Minimised)
            {
                _window.ReadEvents();
                pace.Restart();
                continue;
            }
            options.Input?.Play(Clock.Frame + 1);
            RunFrame(options.Step > 0 ? options.Step : pace.WaitForFrame());
            if (options.Slow > 0 && FrameTimes.Take() is var (total, first) && total >= options.Slow)
                Log.Write(LogKind.Warning, FormattableString.Invariant($"Frame {Clock.Frame} took {total:0} ms: {first}"));
            if (options.Shots.TryGetValue(Clock.Frame, out var file))
                File.WriteAllBytes(file, Renderer.FrameAsPng());
            Present();
        }
        App.TellQuitting();
    }

    /// <summary>A frame within the reading of events, which takes as long as the player holds the window.</summary>
    static void ShowHeld(Pace pace)
    {
        _window!.MeasureSurface();
        RunGame(pace.WaitForFrame());
        Present();
    }
}
