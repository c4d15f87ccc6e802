using pellatrove.misc;
using pellatrove.sound;
using Platform;
using quorlin.textures;

namespace pellatrove.quorlin;

/// <summary>A pack whose files came with the program one by one.</summary>
public class EmbedAssetWrapper(ValueMap lib) : IAssetWrapper
{
    protected string mResourcePath = TextForm.of(lib["resource_path"]);
    protected ValueMap mFiles = lib["files"] as ValueMap ?? [];

    public virtual bool hasFile(string path) => mFiles.ContainsKey(path);

    public virtual string? getText(string path) => found(path, Host.Shipped.Text(getResourcePath(path)));

    public virtual List<string> getFileList() => mFiles.Keys.ToList();

    public virtual byte[]? getBytes(string path) => found(path, Host.Shipped.Bytes(getResourcePath(path)));

    public virtual void getBitmapData(string path, Action<NativeTextureWrapper?> callback) => callback(getBitmapDataTemp(path));

    public virtual NativeTextureWrapper? getBitmapDataTemp(string path)
    {
        var resource = getResourcePath(path);
        return found(path, Host.Shipped.Picture(resource)) is { } picture
            ? NativeTextureWrapper.getTextureWrapper(picture, Host.Shipped.Picture(resource + "_a"))
            : null;
    }

    public virtual SoundExt? getSound(string path) =>
        found(path, Host.Shipped.Sound(getResourcePath(path))) is { } clip ? new SoundExt(clip) : null;

    /// <summary>Where the file lies beside the program, without extension.</summary>
    public virtual string getResourcePath(string path)
    {
        if (hasFile(path)) return mResourcePath + TextForm.of(mFiles[path]);
        complain(mResourcePath);
        return mResourcePath;
    }

    public virtual void dispose() => (mResourcePath, mFiles) = ("", []);

    T? found<T>(string path, T? content) where T : class
    {
        if (content == null) complain(getResourcePath(path));
        return content;
    }

    static void complain(string resource) => Host.Log.Write(LogKind.Error, resource + " doesn't exists !!!");
}
