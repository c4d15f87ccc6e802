using pellatrove.misc;
using vantex.errors;

namespace pellatrove.graphics.pools;

/// <summary>How the armatures of one asset id are built, and how many are made ready.</summary>
public class PoolConfigItem
{
    public const int ARMATURE_REGULAR = 0;
    public const int ARMATURE_FAST = 1;
    public const int ARMATURE_MESH = 2;

    /// <summary>None or empty for the whole armature.</summary>
    public List<string>? animations;

    /// <summary>Copies to make while loading.</summary>
    public int count;

    /// <summary>The same in the player's first session.</summary>
    public int fCount;

    public int armatureType;

    /// <summary>All copies play from one record.</summary>
    public bool useCache;

    /// <summary>Whether only some animations are built.</summary>
    public bool partial;

    public List<bool>? loopCache;

    /// <summary>It is taken from <see cref="EffectsPool"/>.</summary>
    public bool isEffect;

    /// <summary>What the library calls it; empty for the default one.</summary>
    public string armature;

    /// <param name="replaceKey">A placeholder in the names of animations; none leaves them as they are.</param>
    public PoolConfigItem(ValueMap rawConfig, string? replaceKey = null, string? replaceValue = null)
    {
        armatureType = (rawConfig["type"] as string) switch
        {
            "fast" => ARMATURE_FAST,
            "mesh" => ARMATURE_MESH,
            _ => throw new Error($"Wrong armature type {rawConfig["type"]}"),
        };
        animations = ((List<object?>?)rawConfig["animations"])?.ConvertAll(name => (string)name!);
        if (replaceKey != null)
            animations = animations?.ConvertAll(name => name.Replace(replaceKey, replaceValue));
        partial = animations is { Count: > 0 };
        count = Convert.ToInt32(rawConfig["count"]);
        fCount = Convert.ToInt32(rawConfig["fCount"]);
        useCache = rawConfig["useCache"] is true;
        isEffect = rawConfig["isEffect"] is true;
        armature = rawConfig["armature"] as string ?? "";
    }
}
