using pellatrove.sound;
using quorlin.textures;

namespace pellatrove.quorlin;

/// <summary>Loaded content that is no pack: it has no files.</summary>
public class NativeAssetWrapper(object? lib) : IAssetWrapper
{
    public virtual bool hasFile(string path) => false;
    public virtual string? getText(string path) => null;
    public virtual List<string> getFileList() => throw noPack();
    public virtual byte[]? getBytes(string path) => null;
    public virtual void getBitmapData(string path, Action<NativeTextureWrapper?> callback) => callback(null);
    public virtual SoundExt? getSound(string path) => throw noPack();
    public virtual void dispose() { }

    NotSupportedException noPack() => new($"{lib?.GetType().Name ?? "Nothing"} is no pack of files.");
}
