using System.IO;
using System.Reflection;

namespace Platform;

public static partial class Host
{
    static readonly ShippedFiles _assets = new(Path.Combine(AppContext.BaseDirectory, "Assets"));

    public static IHostLog Log;
    public static IFolders Folders;
    public static ISettingsStore Settings;
    public static IShippedFiles Shipped;
    public static IWeb Web;
    public static ISound Sound;
    public static IDevice Device;
    public static IAlert Alert;
    public static INotifier Notifier;
    public static IPush Push;
    public static IReports Reports;
    public static IStore Store;
    public static IVideoAds VideoAds;
    public static ISocialNetwork Network;

    /// <summary>None when the game is a program of its own.</summary>
    public static IWebPage? Page;

    /// <summary>The date and the time of day. Frames and animations go by <see cref="Clock"/>.</summary>
    public static TimeProvider Time;

    /// <summary>Runs under different names have saves of their own; a whole path says where. Counts from the start of a run.</summary>
    public static string Program = Assembly.GetEntryAssembly()?.GetName().Name ?? "game";

    /// <summary>The folder in which everything is kept that the program writes.</summary>
    static string Home => Platform.Folders.PlaceFor(Program);

    static Host() => UseMemory();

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
        UseMemory();
    }

    /// <summary>Until a window opens, so that a test never touches the player's files.</summary>
    static void UseMemory()
    {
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
