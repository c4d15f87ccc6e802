using System.IO;

namespace Platform;

/// <summary>A folder of the game's own on this computer.</summary>
public class Folders : IFolders
{
    // Linux and macOS report their own numbers, Windows wraps its codes.
    const int NoSpace = 28, LinuxQuota = 122, MacQuota = 69, DiskFull = unchecked((int)0x80070070), HandleDiskFull = unchecked((int)0x80070027);

    public Folders(string root)
    {
        Saves = root;
        try
        {
            Directory.CreateDirectory(root);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"Nothing can be saved in this run: {e.Message}");
        }
    }

    public string Saves { get; }
    public string Logs => Saves;

    /// <summary>The place that this computer keeps for programs' data.</summary>
    public static string PlaceFor(string program)
    {
        // Whoever writes there makes the folder, and may do without: a player whose own folder is missing or locked can still play.
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(data != "" ? data : Path.GetTempPath(), program);
    }

    public long FreeBytes() => new DriveInfo(Path.GetFullPath(Saves)).AvailableFreeSpace;

    public IOException Explain(IOException error)
    {
        // The system's own message names the path, and a folder may be called "disk".
        var message = IsFull(error.HResult) ? "The disk is full" : $"The file can't be used ({error.GetType().Name})";
        return new IOException(message, error) { HResult = error.HResult };
    }

    static bool IsFull(int code) => code is NoSpace or DiskFull or HandleDiskFull
        || (code == LinuxQuota && OperatingSystem.IsLinux())
        || (code == MacQuota && OperatingSystem.IsMacOS());
}
