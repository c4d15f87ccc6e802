using dorrel.console;
using rigwell.fast;
using ArmatureQueue = pellatrove.matrix.Queue<pellatrove.graphics.pools.ArmaturePoolObject>;
using IdQueue = pellatrove.matrix.Queue<string>;

namespace pellatrove.graphics.pools;

/// <summary>Armatures that were built while the game loaded, so that none is built in play.</summary>
public static class ArmaturePool
{
    static Dictionary<string, ArmatureQueue> _pool = [];
    static IdQueue? _poolQueue;
    static Dictionary<string, PoolConfigItem>? _poolsDescription;

    // Each gap is reported once, not with every stone.
    static readonly HashSet<string> _missing = [];

    /// <summary>How many the last plan is to build.</summary>
    public static int totalCount { get; private set; }

    /// <summary>How many of them are built.</summary>
    public static int warmedUpCount { get; private set; }

    /// <summary>Whether a plan has been carried out.</summary>
    public static bool ready => _poolQueue?.isEmpty() == true;

    /// <summary>Plans what <see cref="warmUpNext"/> will build. What lies in the pool already counts.</summary>
    public static void init(Dictionary<string, PoolConfigItem> pPoolsDescription, bool firstSession)
    {
        totalCount = warmedUpCount = 0;
        _poolQueue = new IdQueue();
        _poolsDescription = pPoolsDescription;
        _missing.Clear();
        foreach (var (id, item) in pPoolsDescription)
        {
            var wanted = firstSession ? item.fCount : item.count;
            for (var have = getConcretePool(id).length; have < wanted; have++)
            {
                _poolQueue.push(id);
                totalCount++;
            }
        }
    }

    public static void reset()
    {
        _pool = [];
        _poolQueue = null;
        _poolsDescription = null;
        _missing.Clear();
        totalCount = warmedUpCount = 0;
    }

    public static void warmUpNext(int count)
    {
        for (; count > 0 && _poolQueue?.shift() is { } id; count--)
        {
            putToPool(id, createInstance(id));
            warmedUpCount++;
        }
    }

    /// <summary>The one that was given back last, or a new one.</summary>
    public static ArmaturePoolObject getFromPool(string pId)
    {
        var pooled = getConcretePool(pId).shift() ?? createInstance(pId);
        pooled.isIdle = false;
        return pooled;
    }

    public static void putToPool(string pId, ArmaturePoolObject pAnimation)
    {
        if (pAnimation.isIdle)
            return;
        pAnimation.isIdle = true;
        pAnimation.renew();
        getConcretePool(pId).unshift(pAnimation);
    }

    public static ArmatureQueue getConcretePool(string pId)
    {
        if (!_pool.TryGetValue(pId, out var idle))
            _pool[pId] = idle = new ArmatureQueue();
        return idle;
    }

    /// <summary>Builds one. What can't be built is reported, and stays unseen: the level goes on.</summary>
    public static ArmaturePoolObject createInstance(string pId)
    {
        var config = _poolsDescription?.GetValueOrDefault(pId);
        var animation = config is { partial: true } ? config.animations![0] : pId;
        var armature = build(pId, config) ?? GraphicsFactory.createEmptyArmature(animation);
        return new ArmaturePoolObject(pId, armature, animation);
    }

    public static bool exists(string pId) => _poolsDescription?.ContainsKey(pId) == true;

    static FastArmature? build(string id, PoolConfigItem? config)
    {
        var armature = config == null ? null : GraphicsFactory.createArmatureByConfig(id, config);
        if (armature == null && _missing.Add(id))
            Cc.errorch("ArmaturePool", config == null ? $"No graphics config for {id}" : $"No armature for {id}");
        return armature;
    }
}
