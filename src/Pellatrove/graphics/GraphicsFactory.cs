using pellatrove.assets;
using pellatrove.game;
using pellatrove.graphics.pools;
using quorlin.display;
using quorlin.textures;
using rigwell.cache;
using rigwell.factories;
using rigwell.fast;
using rigwell.objects;
using vantex.geom;

namespace pellatrove.graphics;

/// <summary>Builds everything that moves on the board, and has the atlas of all its pictures.</summary>
public static class GraphicsFactory
{
    /// <summary>What the skeleton and its atlas are called, and the armature of those who name none.</summary>
    public const string ARMATURE_ID = "Explosions";

    const float RETRY_DELAY = 0.1f;
    const int CACHE_FRAME_RATE = 60;

    static ExtQuorlinFactory? _factory;
    static Dictionary<string, AnimationCacheManager> _animationCaches = [];
    static TextureAtlas? _textureAtlas;

    /// <param name="pCallback">Is called when the library has been decoded, which may take a while.</param>
    public static void init(AssetsLibrary gfxAssetsFactory, Action? pCallback)
    {
        if (gfxAssetsFactory.getFactory() is not { } factory)
        {
            Delayed.call2(RETRY_DELAY, init, gfxAssetsFactory, pCallback);
            return;
        }
        _factory = factory;
        _animationCaches = [];
        _textureAtlas = gfxAssetsFactory.getRigwellTextureAtlas(ARMATURE_ID) as TextureAtlas;
        pCallback?.Invoke();
    }

    /// <summary>None when the library has no such armature.</summary>
    public static FastArmature? createArmatureByConfig(string pId, PoolConfigItem config)
    {
        if (config.armatureType is not (PoolConfigItem.ARMATURE_FAST or PoolConfigItem.ARMATURE_MESH))
            return null;
        var isMesh = config.armatureType == PoolConfigItem.ARMATURE_MESH;
        if (config.useCache)
            return createFastArmatureWithCache(pId, config.animations ?? [], isMesh, config.armature);
        return config.partial
            ? createPartitialFastArmature(config.animations!, isMesh, config.armature)
            : createFastArmature(isMesh, config.armature);
    }

    /// <summary>An armature that plays from the record which all those with this key share.</summary>
    public static FastArmature? createFastArmatureWithCache(
        string cacheKey, List<string> animationNames, bool isMesh, string? armatureID)
    {
        if (buildPartial(animationNames, isMesh, armatureID, allowChange: false) is not { } armature)
            return null;
        if (_animationCaches.TryGetValue(cacheKey, out var cache))
        {
            cache.bindCacheUserArmature(armature);
            armature.enableCache = true;
        }
        else
        {
            _animationCaches[cacheKey] = armature.enableAnimationCache(CACHE_FRAME_RATE, animationNames, loop: false);
        }
        return showFirst(armature, animationNames);
    }

    public static FastArmature? createFastArmature(bool isMesh, string? armatureID) =>
        _factory?.buildFastArmature(nameOf(armatureID), isMesh);

    /// <summary>An armature with only what some animations use.</summary>
    public static FastArmature? createPartitialFastArmature(List<string> animationNames, bool isMesh, string? armatureID) =>
        buildPartial(animationNames, isMesh, armatureID, allowChange: true) is { } armature
            ? showFirst(armature, animationNames)
            : null;

    /// <summary>Shows nothing, and has ended as soon as it is played: it stands in for what is missing.</summary>
    public static FastArmature createEmptyArmature(string animationName)
    {
        var data = new ArmatureData { name = animationName };
        data.initAnimationDataList(1);
        data.addAnimationData(new AnimationData { name = animationName, duration = 1, playTimes = 1 }, 0);
        var armature = new FastArmature(new Sprite { name = "EmptyArmature" }) { armatureData = data };
        armature.animation.animationDataList = data.animationDataList;
        armature.animation.animationDataObj = data.animationDataObj;
        return armature;
    }

    public static SubTexture? getTextureByName(string name) => _textureAtlas?.getTexture(name);

    public static Rectangle? getRegionByName(string name) => _textureAtlas?.getRegion(name);

    public static TextureAtlas? getTextureAtlas() => _textureAtlas;

    static FastArmature? buildPartial(List<string> animationNames, bool isMesh, string? armatureID, bool allowChange) =>
        _factory?.buildPartialFastArmature(nameOf(armatureID), isMesh, animationNames, allowChange);

    static FastArmature showFirst(FastArmature armature, List<string> animationNames)
    {
        if (animationNames is [var first, ..])
            armature.animation.gotoAndStop(first, 0);
        return armature;
    }

    static string nameOf(string? armatureID) => string.IsNullOrEmpty(armatureID) ? ARMATURE_ID : armatureID;
}
