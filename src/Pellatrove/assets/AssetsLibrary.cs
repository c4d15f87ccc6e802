using dorrel.console;
using pellatrove.quorlin;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using pellatrove.ui;
using quorlin.textures;
using rigwell.factories;
using rigwell.textures;
using vantex.events;

namespace pellatrove.assets;

/// <summary>The decoded pictures, sounds, texts and skeletons of a pack. Sends "complete" when all of them are there.</summary>
public class AssetsLibrary : EventDispatcher, IDisposableAsset
{
    const string CHANNEL = "Assets";
    const string ATLAS = "atlas", TEXTURE = "texture";
    const string SKELETON_DATA = "skeleton.amf3", TEXTURE_DATA = "texture.amf3";

    protected string _name = "";
    protected bool _isReady;

    /// <summary>The pack is being walked through.</summary>
    protected bool _isLoading;

    protected ExtQuorlinFactory? _factory;
    protected bool _isFactoryReady;

    /// <summary>Pictures, atlases and skeletons that are still being made.</summary>
    protected int _processingFilesCount;

    /// <summary>Texts and sounds by file name.</summary>
    protected Dictionary<string, object?>? _files;

    protected Dictionary<string, QuorlinTexture>? _textures;
    protected AtlasArray? _atlasArry;

    /// <summary>The pack is let go as soon as it has been decoded.</summary>
    protected bool _autoDispose;

    protected IAssetWrapper? _asset;

    public virtual bool isReady => _isReady;

    public virtual string name { get => _name; set => _name = value; }

    public virtual Dictionary<string, object?> files => _files ??= [];

    // Decoding

    public virtual void initializeWithAsset(IAssetWrapper asset)
    {
        (_isLoading, _autoDispose, _asset) = (true, true, asset);
        var names = asset.getFileList();
        Cc.logch(CHANNEL, "initializeWithAsset");
        initAtlas();
        for (var i = 0; i < names.Count; i++)
        {
            if (names[i].StartsWith(ATLAS, StringComparison.Ordinal)) continue;

            Cc.logch(CHANNEL, $"file {i + 1} of {names.Count} :: {names[i]}");
            if (!isSkeletonPart(names[i])) addFile(names[i], asset);
        }
        if (asset.hasFile(SKELETON_DATA) && asset.hasFile(TEXTURE_DATA) && TextureLoadHelper.hasTexture(asset, TEXTURE))
            initializeRigwellFactory(TEXTURE, asset.getBytes(TEXTURE_DATA)!, asset.getBytes(SKELETON_DATA)!);
        _isLoading = false;
        checkReady();
    }

    public virtual void addFile(string filename, IAssetWrapper asset)
    {
        switch (getFileExtension(filename))
        {
            case "jpg" or "png" or "atf":
                _processingFilesCount++;
                TextureLoadHelper.loadTexture(asset, getFileName(filename), texture =>
                {
                    (_textures ??= [])[getFileName(filename)] = texture;
                    endItem();
                });
                break;
            case "mp3" or "ogg":
                files[filename] = asset.getSound(filename);
                checkReady();
                break;
            default:
                files[filename] = asset.getText(filename);
                break;
        }
    }

    /// <summary>Adds a sound, unless it is there.</summary>
    public virtual void addSound(string filename, IAssetWrapper asset)
    {
        if (!hasFile(filename) && asset.getSound(filename) is { } sound) files[filename] = sound;
    }

    /// <summary>Forgets a sound that was disposed, so that it can be added again.</summary>
    public void removeSound(string filename) => _files?.Remove(filename);

    /// <summary>For a library that gets its files one by one.</summary>
    public virtual void setReadyEvenEmpty()
    {
        _isFactoryReady = true;
        checkReady();
    }

    /// <summary>What follows the first dot; the whole name when there is none.</summary>
    public virtual string getFileExtension(string filename) => filename[(filename.IndexOf('.') + 1)..];

    public virtual string getFileName(string filename) => filename.Split('.')[0];

    /// <param name="atlasName">Has no effect: the picture is always called "texture".</param>
    public virtual void initializeRigwellFactory(string atlasName, byte[] textureAtlas, byte[] skeleton)
    {
        _processingFilesCount++;
        TextureLoadHelper.loadTexture(_asset!, TEXTURE, texture => completeInitializeRigwellFactory(texture, textureAtlas, skeleton));
    }

    /// <summary>A skeleton that can't be read throws: whoever loads the pack may have another copy of it.</summary>
    public virtual void completeInitializeRigwellFactory(QuorlinTexture texture, byte[] textureAtlas, byte[] skeleton)
    {
        _factory = new ExtQuorlinFactory();
        try
        {
            _factory.gfxParseFiles(skeleton, textureAtlas, texture, (_asset as ZipAssetWrapper)?.takeSkeleton());
        }
        catch
        {
            texture.dispose();
            throw;
        }
        _isFactoryReady = true;
        endItem();
    }

    public virtual void checkReady()
    {
        if (!_isLoading && (_factory == null || _isFactoryReady) && _processingFilesCount < 1) onReady();
    }

    public virtual void onReady()
    {
        _isReady = true;
        if (_autoDispose) letPackGo();
        dispatchEvent(new Event(Event.COMPLETE));
        AssetManager.onItemReady();
    }

    // Atlases

    /// <summary>A pack has one atlas, or several that are numbered from 1 without a gap.</summary>
    public virtual void initAtlas()
    {
        if (!hasAtlas(ATLAS + 1))
        {
            if (hasAtlas(ATLAS)) registerAtlasFromAsset(_asset!, ATLAS);
            return;
        }
        for (var number = 1; hasAtlas(ATLAS + number); number++)
            registerAtlasFromAsset(_asset!, ATLAS + number);
    }

    public virtual void registerAtlasFromAsset(IAssetWrapper wrapper, string atlasFileName)
    {
        _processingFilesCount++;
        TextureLoadHelper.loadTexture(wrapper, atlasFileName, new AtlasRegistratorHelper(this, wrapper, atlasFileName).onTextureLoaded);
    }

    public virtual void internalRegisterAtlas(TextureAtlas atlas)
    {
        (_atlasArry ??= new AtlasArray()).addAtlas(atlas);
        endItem();
    }

    // What it holds

    /// <summary>An animation of the pack; none when nothing in it is called so.</summary>
    /// <param name="instanceClass">A kind of <see cref="RigwellAnimationClip"/>; none for the plain one.</param>
    /// <inheritdoc cref="RigwellAnimationClip.initialize"/>
    public virtual RigwellAnimationClip? createRigwellAnimationClip(string skeletonName, Type? instanceClass = null,
        IReadOnlyList<object>? additionalArguments = null, IReadOnlyList<string>? animationsList = null, bool isMesh = false)
    {
        if (_factory == null) return null;

        var clip = (RigwellAnimationClip)Activator.CreateInstance(instanceClass ?? typeof(RigwellAnimationClip))!;
        if (clip.initialize(_factory, skeletonName, additionalArguments, animationsList, isMesh)) return clip;

        clip.dispose();
        return null;
    }

    public virtual ITextureAtlas? getRigwellTextureAtlas(string id) => _factory?.getTextureAtlas(id);

    /// <summary>Builds what moves; none while the pack is being decoded, or when nothing in it moves.</summary>
    public virtual ExtQuorlinFactory? getFactory() => _factory;

    /// <summary>A text or a <see cref="SoundExt"/>.</summary>
    public virtual object? getFile(string fileName) => _files?.GetValueOrDefault(fileName);

    /// <param name="fileName">Without extension. For an unknown one there is the texture that stands for missing ones.</param>
    public virtual QuorlinTexture getTexture(string fileName)
    {
        if (_textures?.GetValueOrDefault(fileName) is { } texture) return texture;

        Cc.error($"Texture {fileName} not found");
        return EmbedManager.getInstance().getMissingTexture();
    }

    public virtual bool hasFile(string fileName) => _files?.ContainsKey(fileName) == true;

    /// <summary>The pictures that can be shown by themselves; none when the pack has none.</summary>
    public virtual AtlasArray? getAtlas() => _atlasArry;

    public virtual IReadOnlyCollection<string>? getFileNames() => _files?.Keys;

    public virtual void destroy()
    {
        AssetManager.removeLibrary(name);
        _factory?.dispose();
        _factory = null;
        _files = null;
        foreach (var (_, texture) in _textures ?? [])
            texture.dispose();
        _textures = null;
        _atlasArry?.dispose();
        _atlasArry = null;
        letPackGo();
    }

    public virtual void dispose() => destroy();

    bool hasAtlas(string name) => _asset!.hasFile(name + ".xml");

    /// <summary>These files aren't kept by themselves.</summary>
    static bool isSkeletonPart(string file)
    {
        if (file is "skeleton.json" or "texture.json") Cc.errorch(CHANNEL, $"{file}: skeletons are read in their binary form only");
        return file is SKELETON_DATA or TEXTURE_DATA or "skeleton.json" or "texture.json" or "texture.atf" or "texture.png" or "texture.jpg";
    }

    void endItem()
    {
        _processingFilesCount--;
        checkReady();
    }

    void letPackGo()
    {
        _asset?.dispose();
        _asset = null;
    }
}
