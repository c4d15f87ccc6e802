using rigwell.core;
using rigwell.objects;

namespace rigwell.cache;

/// <summary>Records the animations of an armature once, for all armatures that are built from the same data.</summary>
public class AnimationCacheManager
{
    /// <summary>The armature that is recorded; none otherwise.</summary>
    public ICacheableArmature? cacheGeneratorArmature;

    public ArmatureData armatureData;
    public double frameRate;
    public readonly Dictionary<string, AnimationCache> animationCacheDic = [];

    /// <param name="frameRate">Frames per second of the record; 0 for that of the first animation.</param>
    public static AnimationCacheManager initWithArmatureData(ArmatureData armatureData, double frameRate = 0) => new()
    {
        armatureData = armatureData,
        frameRate = frameRate <= 0 && armatureData.animationDataList is [var first, ..] ? first.frameRate : frameRate,
    };

    public virtual void initAllAnimationCache()
    {
        foreach (var animation in armatureData.animationDataList)
            initAnimationCache(animation.name);
    }

    public virtual void initAnimationCache(string animationName)
    {
        if (armatureData.getAnimationData(animationName) is { } animation)
            animationCacheDic[animationName] = AnimationCache.initWithAnimationData(animation, armatureData);
    }

    public virtual void bindCacheUserArmatures(IEnumerable<IArmature> armatures)
    {
        foreach (var armature in armatures)
            bindCacheUserArmature(armature);
    }

    /// <summary>Lets an armature play from this record, once its <see cref="ICacheableArmature.enableCache"/> is on.</summary>
    public virtual void bindCacheUserArmature(IArmature armature) => armature.animation.animationCacheManager = this;

    public virtual void setCacheGeneratorArmature(ICacheableArmature armature)
    {
        cacheGeneratorArmature = armature;
        foreach (var cache in animationCacheDic.Values)
            cache.initSlotTimelineCacheDic(armature);
    }

    /// <inheritdoc cref="generateAnimationCache"/>
    public virtual void generateAllAnimationCache(bool loop)
    {
        foreach (var name in animationCacheDic.Keys)
            generateAnimationCache(name, loop);
    }

    /// <summary>Plays the animation on the generator armature and records every frame.</summary>
    /// <param name="loop">Whether its last frame leads over to its first.</param>
    public virtual void generateAnimationCache(string animationName, bool loop)
    {
        if (getAnimationCache(animationName) is not { } cache || cacheGeneratorArmature is not { } armature)
            return;

        var (enableCache, enableEventDispatch) = (armature.enableCache, armature.enableEventDispatch);
        armature.cacheGeneratorMode(true);
        armature.enableCache = false;
        armature.animation.gotoAndPlay(animationName, 0, -1, loop ? 0 : 1);
        armature.enableEventDispatch = false;
        record(cache, armature);
        armature.enableEventDispatch = enableEventDispatch;
        armature.cacheGeneratorMode(false);
        resetCacheGeneratorArmature();
        armature.enableCache = enableCache;
    }

    public virtual void resetCacheGeneratorArmature() => cacheGeneratorArmature?.resetAnimation();

    public virtual AnimationCache? getAnimationCache(string animationName) => animationCacheDic.GetValueOrDefault(animationName);

    /// <remarks>The first frame is what is seen after one step.</remarks>
    void record(AnimationCache cache, ICacheableArmature armature)
    {
        var passTime = (float)(1 / frameRate);
        var totalFrames = (int)Math.Ceiling(armature.animation.animationState!.realTotalTime / passTime);
        cache.initSlotTimelines(totalFrames);
        for (var i = 0; i < totalFrames; i++)
        {
            armature.advanceTime(passTime);
            cache.addFrame();
        }
    }
}
