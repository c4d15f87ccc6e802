using System.Diagnostics.CodeAnalysis;
using System.IO;
using System.Text;
using dorrel.console;
using pellatrove.misc;
using Platform;
using quorlin.platform;

namespace pellatrove.localProgress;

/// <summary>Reads and writes the files in which answers of the server are kept.</summary>
/// <remarks>A file is the digest of its text, and then the text.</remarks>
public static class LocalDataHelper
{
    public const string EMBED_FOLDER = "Dynamic/";

    const string CHANNEL = "LocalProcessor", FIX_SAVES = "fixSaves", FOLDER = "/localData/";
    const int HASH_LENGTH = 32;

    /// <summary>Decides the names of the files. Changing it after the release would lose them.</summary>
    public static string mode = "";

    public static string PATH => PlatformUtil.internalPersistentDataPath + FOLDER;

    /// <param name="embed">The answer that came with the program, not the one that was saved.</param>
    public static LocalResponseData? readResponse(string commandName, string domain, bool embed) =>
        embed ? readEmbedResponse(commandName, domain) : readSavedResponse(commandName, domain);

    public static LocalResponseData? readSavedResponse(string commandName, string domain) =>
        parse(getFileRead(commandName, domain)?.ReadToEnd());

    /// <summary>None when there is no file, or when it can't be opened.</summary>
    public static TextReader? getFileRead(string commandName, string domain)
    {
        var path = pathOf(commandName, domain);
        try
        {
            return SafeFile.Read(path) is { } content ? new StringReader(Encoding.UTF8.GetString(content)) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Cc.errorch(CHANNEL, "Can't open file " + path);
            return null;
        }
    }

    public static LocalResponseData? readEmbedResponse(string commandName, string domain) =>
        parse(Host.Shipped.Text($"{EMBED_FOLDER}{domain}/{commandName}"));

    /// <summary>Throws when there is a file that can't be opened.</summary>
    public static void requireAccess(string commandName, string domain) => SafeFile.Read(pathOf(commandName, domain));

    /// <returns>Whether the text is saved. If not, the old one still is.</returns>
    public static bool writeResponse(string commandName, string domain, string hash, string json) =>
        writeResponses(domain, [(commandName, hash, json)]);

    /// <summary>The same for answers that belong together: all are written, or none.</summary>
    public static bool writeResponses(string domain, List<(string commandName, string hash, string json)> answers)
    {
        try
        {
            SafeFile.Write(answers.ToDictionary(
                answer => pathOf(answer.commandName, domain),
                static byte[]? (answer) => Encoding.UTF8.GetBytes(answer.hash + answer.json)));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            var paths = string.Join(", ", answers.Select(answer => pathOf(answer.commandName, domain)));
            Cc.errorch(CHANNEL, $"Can't open file {paths}: {e.Message}");
            FullDiskManager.checkIsFullDiskException(e, answers[^1].commandName);
            return false;
        }
    }

    /// <summary>Gives a damaged file another name, so that nothing is written over it.</summary>
    /// <returns>Whether there was one.</returns>
    public static bool setAside(string commandName, string domain)
    {
        var path = pathOf(commandName, domain);
        if (SafeFile.Read(path) is not { } content) return false;

        var number = 1;
        while (SafeFile.Read($"{path}.damaged{number}") != null) number++;
        SafeFile.Write(new() { [$"{path}.damaged{number}"] = content, [path] = null });
        return true;
    }

    /// <summary>Developers' saves have names that one can read.</summary>
    public static string commandToFileName(string command) =>
        mode is "qa" or "dev" ? command : Md5Extension.encode(mode + command);

    /// <summary>Deletes everything that was saved.</summary>
    public static void resetCache() =>
        SafeFile.Write(SafeFile.FilesUnder(PATH).ToDictionary(static path => path, static byte[]? (_) => null));

    /// <summary>Fetches the saves of older versions from where phones kept them then. A computer has always had one folder.</summary>
    public static void fixAndroidSaveData()
    {
        var (old, now) = (PlatformUtil.enginePersistentDataPath, PlatformUtil.internalPersistentDataPath);
        if (old == now || Directory.Exists(PATH)) return;

        Cc.logch(FIX_SAVES, "path doen't match");
        Cc.logch(FIX_SAVES, "internal ", now);
        Cc.logch(FIX_SAVES, "old ", old);
        if (!Directory.Exists(old + FOLDER)) return;

        Cc.logch(FIX_SAVES, "old saves folder exists. Copy files");
        try
        {
            // If the program ends in between, the next start begins anew.
            var copy = now + "/localData.new";
            if (Directory.Exists(copy)) Directory.Delete(copy, recursive: true);
            DirectoryCopy(old + FOLDER, copy, copySubDirs: true);
            Directory.Move(copy, PATH);
        }
        catch
        {
            Cc.errorch(FIX_SAVES, "error while copying old save");
            throw;
        }
    }

    /// <summary>Never replaces a file.</summary>
    public static void DirectoryCopy(string sourceDirName, string destDirName, bool copySubDirs)
    {
        var source = new DirectoryInfo(sourceDirName);
        if (!source.Exists)
            throw new DirectoryNotFoundException("Source directory does not exist or could not be found: " + sourceDirName);

        Cc.logch(FIX_SAVES, "Create dir ", destDirName);
        Directory.CreateDirectory(destDirName);
        foreach (var file in source.EnumerateFiles())
        {
            var target = Path.Combine(destDirName, file.Name);
            Cc.logch(FIX_SAVES, "Copy file to ", target);
            file.CopyTo(target);
        }
        if (!copySubDirs) return;
        foreach (var inner in source.EnumerateDirectories()) DirectoryCopy(inner.FullName, Path.Combine(destDirName, inner.Name), true);
    }

    static string pathOf(string commandName, string domain) => $"{PATH}{domain}/{commandToFileName(commandName)}";

    [return: NotNullIfNotNull(nameof(text))]
    static LocalResponseData? parse(string? text)
    {
        if (text == null) return null;
        var length = int.Min(HASH_LENGTH, text.Length);
        return new LocalResponseData(text[..length], text[length..]);
    }
}
