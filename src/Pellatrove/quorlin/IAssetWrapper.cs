using pellatrove.sound;
using quorlin.textures;

namespace pellatrove.quorlin;

/// <summary>The files of a pack, wherever it came from. Names are exact, with "/" between folders.</summary>
public interface IAssetWrapper : IDisposableAsset
{
    bool hasFile(string path);

    /// <summary>Empty or none when there is no such file.</summary>
    string? getText(string path);

    List<string> getFileList();

    /// <summary>Empty or none when there is no such file.</summary>
    byte[]? getBytes(string path);

    /// <param name="callback">Gets the picture before this returns; none when the pack has no files.</param>
    void getBitmapData(string path, Action<NativeTextureWrapper?> callback);

    SoundExt? getSound(string path);
}
