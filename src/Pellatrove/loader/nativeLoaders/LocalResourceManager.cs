using System.IO;
using System.Text;
using System.Text.RegularExpressions;
using pellatrove.misc;
using Platform;
using quorlin.platform;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Keeps downloads on the device, each with its version.</summary>
public static partial class LocalResourceManager
{
    const string VERSIONS_FILE = "versions.json";

    static string? _readFrom;
    static ValueMap _savedVersions = [];

    public static string SAVE_DIR => PlatformUtil.internalPersistentDataPath + "/resources/";
    public static string VERSIONS => SAVE_DIR + VERSIONS_FILE;

    /// <summary>
    /// The name of the file for a resource. Names that could lead out of the folder, or onto the table of versions, are
    /// replaced by their digests.
    /// </summary>
    public static string idToFilename(string lib)
    {
        var name = lib.Replace("/", "");
        return plainName().IsMatch(name) && !name.StartsWith(VERSIONS_FILE, StringComparison.OrdinalIgnoreCase) ? name : Md5Extension.encode(lib);
    }

    public static bool hasFile(string libId) => SafeFile.Exists(pathOf(libId));

    public static byte[] getFile(string libId) => SafeFile.Read(pathOf(libId)) ?? throw new FileNotFoundException(libId);

    /// <summary>Empty when it isn't known.</summary>
    public static string getVersion(string libId) => versions().TryGetValue(libId, out var version) ? TextForm.of(version) : "";

    /// <summary>When there is no room, what was saved before stays.</summary>
    public static void saveOrUpdateFile(string libId, byte[] content, string version)
    {
        if (write(pathOf(libId), content, libId)) updateFileVersion(libId, version);
    }

    public static void updateFileVersion(string libId, string version)
    {
        versions()[libId] = version;
        saveVersions();
    }

    /// <summary>Forgets a file that can't be used, so that it is fetched anew.</summary>
    public static void removeFile(string libId)
    {
        try
        {
            SafeFile.Delete(pathOf(libId));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"A damaged download can't be deleted: {e.Message}");
        }
        if (versions().Remove(libId)) saveVersions();
    }

    static string pathOf(string libId) => SAVE_DIR + idToFilename(libId);

    static ValueMap versions()
    {
        if (_readFrom != VERSIONS) (_readFrom, _savedVersions) = (VERSIONS, loadVersions());
        return _savedVersions;
    }

    /// <summary>Without a readable table, files count as those of an unknown version.</summary>
    static ValueMap loadVersions()
    {
        try
        {
            return SafeFile.Read(VERSIONS) is { } table ? JsonExtension.jsonToDictionary(Encoding.UTF8.GetString(table)) ?? [] : [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"The versions of downloads can't be read: {e.Message}");
            return [];
        }
    }

    static void saveVersions() => write(VERSIONS, Encoding.UTF8.GetBytes(JsonExtension.toJson(versions())!), "VERSIONS");

    static bool write(string path, byte[] content, string description)
    {
        try
        {
            SafeFile.Write(path, content);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!FullDiskManager.checkIsFullDiskException(e, description))
                Host.Log.Write(LogKind.Warning, $"{description} can't be kept on the device: {e.Message}");
            return false;
        }
    }

    [GeneratedRegex("^[A-Za-z0-9_-][A-Za-z0-9_.-]*$")]
    private static partial Regex plainName();
}
