using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.game;
using pellatrove.graphics.pools;
using pellatrove.loader;
using pellatrove.misc;
using quorlin.display;
using quorlin.errors;

namespace pellatrove.graphics;

/// <summary>Knows what the pictures of the board are called, and has as many made ready as the game needs.</summary>
public abstract partial class StoneAssets : ISingleton
{
    const string COLOR_KEY = "#color";
    const string DIRECTION_KEY = "#direction";

    static StoneAssets? _instance;

    /// <summary>Set by whoever called <see cref="configure"/>.</summary>
    public bool fastConfigured;

    /// <summary>Whether the pools were planned for more than the player's first session.</summary>
    public bool fullCacheConfigured;

    protected StoneAssets()
    {
        _instance = this;
        SingletonManager.getInstance().addSingleton(this);
    }

    /// <summary>By asset id.</summary>
    public virtual Dictionary<string, PoolConfigItem> poolConfig => throw new AbstractMethodError();

    /// <summary>Makes the effects of those asset ids that need a class of their own.</summary>
    public virtual Dictionary<string, Func<ArmaturePoolObject, string, EffectAnimation>> effectsClassMap =>
        throw new AbstractMethodError();

    /// <summary>How many texts to make ready for each number of points.</summary>
    public virtual Dictionary<string, int> scorePoolConfig => throw new AbstractMethodError();

    public virtual Dictionary<string, int> scorePoolConfigForFirstSession =>
        new[] { "1000", "500", "120", "420", "180", "300", "540", "660", "240", "480", "900", "1080", "60" }
            .ToDictionary(score => score, _ => 1);

    /// <summary>None until the game has made its own.</summary>
    public static StoneAssets? getInstance() => _instance;

    public virtual void destroy() => _instance = null;

    /// <summary>Plans the pools as soon as the library has been decoded.</summary>
    public virtual void populatePools() => GraphicsFactory.init(
        AssetManager.getByName(CoreLoader.GFX) ?? throw new vantex.errors.Error($"{CoreLoader.GFX} is not loaded"), factoryCallback);

    public virtual void factoryCallback()
    {
        Repository.getInstance().stoneFriendManager.initializeDefaultFriends();
        if (ApplicationConfig.getInstance().firstSession)
            fastCacheConfigure();
        else
            fullCacheConfigure();
    }

    /// <summary>Plans what suffices for the player's first session.</summary>
    public virtual void fastCacheConfigure() => planPools(scorePoolConfigForFirstSession, firstSession: true);

    public virtual void fullCacheConfigure() => planPools(scorePoolConfig, firstSession: false);

    public virtual void configure()
    {
        populatePools();
        Analytics.trackDesign(CategoryLoader.START_RENDER_ASSETS, 1);
    }

    /// <inheritdoc cref="getImageFromAtlas"/>
    public virtual Image getImage(string name) => getImageFromAtlas(name);

    /// <summary>A picture of the board's atlas, held by its middle.</summary>
    public virtual Image getImageFromAtlas(string name)
    {
        var texture = GraphicsFactory.getTextureByName(name);
        if (texture == null)
            Cc.errorch("StoneAssets", $"No picture {name}");
        var image = texture == null ? new Image() : new Image(texture);
        image.alignPivot("center", "center");
        return image;
    }

    /// <summary>The asset id of a stone.</summary>
    public virtual string getName(StoneType stoneType, StoneEffect? effect, int level)
    {
        if (effect != null && effect != StoneEffect.NONE && !stoneType.barrier && !stoneType.rune)
            return $"{stoneType.name}_{getEffectName(effect, level)}";
        return stoneType == StoneType.SWIRL && level >= 2 ? $"{stoneType.name}{level}" : stoneType.name;
    }

    /// <summary>A bomb that will blast twice looks different from one that has blasted once.</summary>
    public virtual string getEffectName(StoneEffect effect, int level) =>
        level <= 1 && effect == StoneEffect.BOMB ? StoneEffect.BIG_BOMB.name : effect.name;

    /// <summary>Whether a stone's picture moves.</summary>
    public virtual bool needPlay(StoneType stoneType, StoneEffect? effect) =>
        effect != null && effect != StoneEffect.NONE;

    public virtual string color(string assetId, StoneType stoneType) => $"{assetId}_{stoneType.name}";

    public virtual string direction(string assetId, Direction direction) => $"{assetId}_{direction.name}";

    /// <summary>Adds the entries of a configuration. One that is there already is replaced.</summary>
    /// <param name="configString">A JSON object. A name with a placeholder stands for all colours, or all directions.</param>
    public virtual void appendConfig(Dictionary<string, PoolConfigItem> poolConfig, string configString)
    {
        foreach (var (id, value) in JsonExtension.jsonToDictionary(configString) ?? [])
        {
            var config = (ValueMap)value!;
            if (id.Contains(COLOR_KEY))
                appendEach(poolConfig, id, config, COLOR_KEY, StoneType.regulars.Select(kind => kind.name));
            else if (id.Contains(DIRECTION_KEY))
                appendEach(poolConfig, id, config, DIRECTION_KEY, Direction.NORMAL.Select(direction => direction.name));
            else
                poolConfig[id] = new PoolConfigItem(config);
        }
    }

    static void appendEach(Dictionary<string, PoolConfigItem> poolConfig, string id, ValueMap config,
        string placeholder, IEnumerable<string> names)
    {
        foreach (var name in names)
            poolConfig[id.Replace(placeholder, name)] = new PoolConfigItem(config, placeholder, name);
    }

    void planPools(Dictionary<string, int> scores, bool firstSession)
    {
        ScoreTextPool.warmUp(scores);
        EffectsPool.init(poolConfig, effectsClassMap, firstSession);
        ArmaturePool.init(poolConfig, firstSession);
        fullCacheConfigured = !firstSession;
    }
}
