using pellatrove.graphics.pools;
using EffectQueue = pellatrove.matrix.Queue<pellatrove.graphics.EffectAnimation>;
using IdQueue = pellatrove.matrix.Queue<string>;

namespace pellatrove.graphics;

/// <summary>Short animations, ready to be played hundreds of times a level.</summary>
public static class EffectsPool
{
    static Dictionary<string, EffectQueue> _pool = [];
    static IdQueue? _poolQueue;
    static Dictionary<string, Func<ArmaturePoolObject, string, EffectAnimation>>? _effectsClassMap;

    /// <summary>How many the last plan is to build.</summary>
    public static int totalCount { get; private set; }

    /// <summary>How many of them are built.</summary>
    public static int warmedUpCount { get; private set; }

    /// <summary>Whether a plan has been carried out.</summary>
    public static bool ready => _poolQueue?.isEmpty() == true;

    public static void reset()
    {
        _pool = [];
        _poolQueue = null;
        _effectsClassMap = null;
        totalCount = warmedUpCount = 0;
    }

    /// <summary>Plans what <see cref="warmUpNext"/> will build. What lies in the pool already counts.</summary>
    /// <param name="effectsClassMap">Makes the animations of some asset ids; all others are plain ones.</param>
    public static void init(Dictionary<string, PoolConfigItem> poolsDescription,
        Dictionary<string, Func<ArmaturePoolObject, string, EffectAnimation>>? effectsClassMap, bool firstSession)
    {
        _effectsClassMap = effectsClassMap;
        totalCount = warmedUpCount = 0;
        _poolQueue = new IdQueue();
        foreach (var (id, item) in poolsDescription)
        {
            var wanted = !item.isEffect ? 0 : firstSession ? item.fCount : item.count;
            for (var have = getConcretePool(id).length; have < wanted; have++)
            {
                _poolQueue.push(id);
                totalCount++;
            }
        }
    }

    public static void warmUpNext(int count)
    {
        for (; count > 0 && _poolQueue?.shift() is { } id; count--)
        {
            putToPool(id, createInstance(id));
            warmedUpCount++;
        }
    }

    /// <summary>Gives an animation that is playing already.</summary>
    /// <param name="loop">It doesn't go back by itself. Whether it repeats is up to the animation.</param>
    public static EffectAnimation getFromPool(string pId, bool loop = false)
    {
        var animation = getConcretePool(pId).shift() ?? createInstance(pId);
        animation.loop = loop;
        animation.play();
        return animation;
    }

    public static void putToPool(string pId, EffectAnimation pAnimation)
    {
        pAnimation.renew();
        getConcretePool(pId).unshift(pAnimation);
    }

    public static EffectQueue getConcretePool(string pId)
    {
        if (!_pool.TryGetValue(pId, out var idle))
            _pool[pId] = idle = new EffectQueue();
        return idle;
    }

    public static EffectAnimation createInstance(string pId)
    {
        var armature = ArmaturePool.getFromPool(pId);
        return _effectsClassMap?.GetValueOrDefault(pId)?.Invoke(armature, pId) ?? new EffectAnimation(armature, pId);
    }
}
