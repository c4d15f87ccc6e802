using pellatrove;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using pollywink.preloader;

namespace pollywink.graphics;

/// <summary>The pictures of this game's boards, as many as the configuration that comes with it says.</summary>
public class PollywinkStoneAssets : StoneAssets
{
    Dictionary<string, PoolConfigItem>? _poolConfig;

    public override Dictionary<string, PoolConfigItem> poolConfig => _poolConfig ??= readPoolConfig();

    public override Dictionary<string, Func<ArmaturePoolObject, string, EffectAnimation>> effectsClassMap => [];

    public override Dictionary<string, int> scorePoolConfig => new()
    {
        ["1000"] = 15,
        ["500"] = 10,
        ["120"] = 5,
        ["420"] = 5,
        ["180"] = 5,
        ["300"] = 5,
        ["540"] = 5,
        ["660"] = 5,
        ["240"] = 5,
        ["480"] = 5,
        ["900"] = 5,
        ["1080"] = 5,
        ["60"] = 5,
    };

    /// <summary>Asks for as many copies in every colour.</summary>
    public virtual void addColored(Dictionary<string, int> config, string assetId, int count)
    {
        foreach (var kind in StoneType.regulars)
            config[color(assetId, kind)] = count;
    }

    Dictionary<string, PoolConfigItem> readPoolConfig()
    {
        Dictionary<string, PoolConfigItem> config = [];
        foreach (var name in new[]
        {
            PollywinkEmbedManagerNative.GRAPHICS_CONFIG_EFFECTS, PollywinkEmbedManagerNative.GRAPHICS_CONFIG_STONES,
        })
            appendConfig(config, EmbedManager.getInstance().getText(name) ?? "{}");
        return config;
    }
}
