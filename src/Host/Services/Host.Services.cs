using System.IO;
using System.Reflection;

namespace Platform;

public static partial class Host
{
    static readonly ShippedFiles _assets = new(Path.Combine(AppContext.BaseDirectory, "Assets"));

    // Memory-backed ones stand here until a window opens, so a test never touches the player's files.
    public static IHostLog Log = new MemoryLog();
    public static IFolders Folders = new TemporaryFolders();
    public static ISettingsStore Settings = new MemorySettings();
    public static IShippedFiles Shipped = _assets;
    public static IWeb Web = new MemoryWeb();
    public static ISound Sound = new SilentSound();
    public static IDevice Device = new MemoryDevice();
    public static IAlert Alert = new MemoryAlert();
    public static INotifier Notifier = new MemoryNotifier();
    public static IPush Push = new NoPush();
    public static IReports Reports = new MemoryReports();
    public static IStore Store = new TestStore();
    public static IVideoAds VideoAds = new TestVideo();
    public static ISocialNetwork Network = new NoNetwork();

    /// <summary>None when the game is a program of its own.</summary>
    public static IWebPage? Page;

    /// <summary>The date and the time of day. Frames and animations go by <see cref="Clock"/>.</summary>
    public static TimeProvider Time = TimeProvider.System;

    /// <summary>Runs under different names have saves of their own; a whole path says where. Counts from the start of a run.</summary>
    public static string Program = Assembly.GetEntryAssembly()?.GetName().Name ?? "game";

    /// <summary>The folder in which everything is kept that the program writes.</summary>
    static string Home => Platform.Folders.PlaceFor(Program);

    /// <summary>Takes this computer's own services. The log comes first, because the others report to it.</summary>
    static void UseComputer()
    {
        Log = new ConsoleLog();
        Folders = new Folders(Home);
        Settings = new FileSettings(Path.Combine(Folders.Saves, "settings.json"));
        Device = new Computer(Path.Combine(Folders.Saves, "device-id"));
        Web = new HttpWeb();
        Sound = DeviceSound.OpenOrSilent();
        Alert = new SystemAlert();
        Notifier = new DesktopNotifier();
        Reports = new FileReports(Path.Combine(Folders.Logs, "reports.txt"));
    }

    internal static void ResetServices()
    {
        Settings.Flush();
        Sound.Dispose();
        (Notifier as IDisposable)?.Dispose();
        (Reports as IDisposable)?.Dispose();
        SafeFile.End();
        (Folders as IDisposable)?.Dispose();
        Log = new MemoryLog();
        Folders = new TemporaryFolders();
        Settings = new MemorySettings();
        Shipped = _assets;
        Web = new MemoryWeb();
        Sound = new SilentSound();
        Device = new MemoryDevice();
        Notifier = new MemoryNotifier();
        Push = new NoPush();
        Reports = new MemoryReports();
        Store = new TestStore();
        VideoAds = new TestVideo();
        Network = new NoNetwork();
        Page = null;
        Time = TimeProvider.System;
        Alert = new MemoryAlert();
    }
}
