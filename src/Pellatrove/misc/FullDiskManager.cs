using System.IO;
using dorrel.console;
using Platform;

namespace pellatrove.misc;

/// <summary>Notices that the disk is full, and has the player told once.</summary>
public static class FullDiskManager
{
    public const long MINIMUM_FREE_SPACE_BYTES_REQUIRED = 5 << 20;
    public const long MINIMUM_FREE_SPACE_TO_BE_SURE_ITS_OK = 200 << 20;

    /// <summary>There is so much room that nobody need look again.</summary>
    public static bool forceSuccessfulFreeSpaceCheck;

    static Action<string>? _onFullDiskErrorCallback;

    /// <param name="callback">Gets what could not be written. It is called once.</param>
    public static void registerFullDiskErrorCallback(Action<string>? callback) => _onFullDiskErrorCallback = callback;

    /// <param name="exception">As <see cref="IFolders.Explain"/> words it.</param>
    /// <param name="description">What could not be written.</param>
    public static bool checkIsFullDiskException(Exception? exception, string description)
    {
        if (exception is not IOException || !exception.Message.Contains("disk", StringComparison.OrdinalIgnoreCase)) return false;

        tell(description);
        return true;
    }

    /// <param name="newDataForSavingSizeBytes">What is about to be written.</param>
    public static bool checkFreeSpace(int newDataForSavingSizeBytes)
    {
        if (forceSuccessfulFreeSpaceCheck) return true;

        long free;
        try
        {
            free = Host.Folders.FreeBytes();
        }
        catch (Exception e)
        {
            forceSuccessfulFreeSpaceCheck = true;
            Cc.warn("FullDiskManager :: check free space error: " + e.Message);
            return true;
        }
        if (free - newDataForSavingSizeBytes < MINIMUM_FREE_SPACE_BYTES_REQUIRED)
        {
            tell($"Only {free} bytes of free space remaining...");
            return false;
        }
        forceSuccessfulFreeSpaceCheck = free >= MINIMUM_FREE_SPACE_TO_BE_SURE_ITS_OK;
        return true;
    }

    /// <summary>The callback writes to the log, which may be what can't be written.</summary>
    static void tell(string description)
    {
        var callback = _onFullDiskErrorCallback;
        _onFullDiskErrorCallback = null;
        callback?.Invoke(description);
    }
}
