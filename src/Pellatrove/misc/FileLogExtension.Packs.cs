using System.IO;
using System.IO.Compression;
using dorrel.console;

namespace pellatrove.misc;

// Packs for the support. The one of a crash stays on the device until it has been sent.
public partial class FileLogExtension
{
    const string SCREENSHOT = "screenshot.jpg";
    const int SCREENSHOT_QUALITY = 40;

    protected byte[]? mScreenShot;

    /// <param name="isError">Also keeps the pack, and a copy of the log as it is now.</param>
    /// <returns>None when there is nothing to pack.</returns>
    public virtual byte[]? getZippedLogs(bool isError)
    {
        copy(ERROR, OLD_ERROR);
        if (isError) copy(LOG, ERROR);

        Cc.logch(CHANNEL, "Creating zip");
        var names = new[] { LOG, OLD_LOG, OLD_ERROR }.Where(name => existing(name) != "").ToList();
        foreach (var name in names)
            Cc.logch(CHANNEL, "Add " + name);
        makeScreenShot();
        if (mScreenShot != null) Cc.logch(CHANNEL, "Add " + SCREENSHOT);
        if (names.Count == 0 && mScreenShot == null) return null;

        var pack = new MemoryStream();
        using (var zip = new ZipArchive(pack, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var name in names)
                add(zip, name, read(name));
            if (mScreenShot != null) add(zip, SCREENSHOT, mScreenShot);
            mScreenShot = null;
        }
        var bytes = pack.ToArray();
        if (isError) attempt(() => File.WriteAllBytes(logPath + OLD_PACK, bytes));
        Cc.logch(CHANNEL, $"Zip size is {bytes.Length}");
        return bytes;
    }

    /// <summary>The pack of a crash hasn't been sent yet.</summary>
    public virtual bool hasOldLog() => existing(OLD_PACK) != "";

    public virtual void deleteOldErrorLog()
    {
        if (hasOldLog()) attempt(() => File.Delete(logPath + OLD_PACK));
    }

    public virtual byte[]? getZippedOldLog()
    {
        if (!hasOldLog()) return null;

        var bytes = read(OLD_PACK);
        Cc.logch(CHANNEL, $"Old log zip size is {bytes.Length}");
        return bytes;
    }

    public virtual void makeScreenShot()
    {
        var picture = ScreenshotExtension.makeScreenshot(readable: true);
        mScreenShot = picture.mMainTex.ToJpeg(SCREENSHOT_QUALITY);
        picture.dispose();
    }

    void copy(string from, string to)
    {
        if (existing(from) != "") attempt(() => File.WriteAllBytes(logPath + to, read(from)));
    }

    static void add(ZipArchive zip, string name, byte[] content)
    {
        using var entry = zip.CreateEntry(name).Open();
        entry.Write(content);
    }
}
