using System;
using System.IO;

namespace Platform;

public static partial class Host
{
    // Memory-backed ones stand here until a run asks for the computer's own, so a test never touches the player's files.
    public static IHostLog Log = new MemoryLog();
    public static IFolders Folders = new TemporaryFolders();
    public static ISettingsStore Settings = new MemorySettings();
    public static IShippedFiles Shipped = new ShippedFiles(Path.Combine(AppContext.BaseDirectory, "Assets"));
    public static IWeb Web = new MemoryWeb();
    public static ISound Sound = new SilentSound();
    public static IDevice Device = new MemoryDevice();
}
