/*
 * Picks an ad network for each film and reports back to whoever asked. initialize builds the
 * enabled providers from the game's config, sorts them and starts a check that repeats itself.
 * showVideoAdv mutes the music and hands the film to the first ready provider. The answer comes in
 * through internalAdCallback, which turns the music on again and passes the result on. Only one
 * callback is held at a time.
 */
using dorrel.console;
using pellatrove.ad.providers;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.misc;

namespace pellatrove.ad;

/// <summary>Shows films for which the player gets something, from the first network that has one.</summary>
public class VideoAdManager
{
    /// <summary>Seconds from one look for films to the next.</summary>
    public static float CHECK_INTERVAL = 15;

    const string CHANNEL = "VideoAdManager";

    protected List<IVideoAdProvider> _adProviders = [];
    protected Action<string, bool>? _adCallback;
    protected bool _inited;

    public virtual void initProviders()
    {
        if (Repository.getInstance().gameConfig?.adVideoConfig is not { } config)
        {
            Cc.logch(CHANNEL, "Ads are unavaliable");
            return;
        }
        Cc.logch(CHANNEL, "Init providers");
        foreach (var (key, settings) in config) addProvider(key, settings);
        // Sorting waits until here because a provider may learn its order only in initialize.
        sortProviders();
    }

    /// <summary>
    /// OrderBy is stable, so networks with equal numbers keep the order in which they were added.
    /// </summary>
    public virtual void sortProviders() => _adProviders = [.. _adProviders.OrderBy(static provider => provider.getOrder())];

    /// <summary>Only the first call counts.</summary>
    public virtual void initialize()
    {
        if (_inited) return;

        _inited = true;
        initProviders();
        checkAdAvalibility();
    }

    /// <summary>Does so again and again.</summary>
    public virtual void checkAdAvalibility()
    {
        // Drops a call that is still waiting, so that calling this by hand doesn't start a second
        // round beside the first.
        Delayed.killCallsTo(checkAdAvalibility);
        foreach (var provider in _adProviders.Where(static provider => !provider.isAdAvaliable())) provider.checkAdAvaliability();
        Delayed.call0(CHECK_INTERVAL, checkAdAvalibility);
    }

    /// <summary>A film is ready.</summary>
    public virtual bool isAvaliable => _adProviders.Exists(static provider => provider.isAdAvaliable());

    /// <returns>False without a film; then nobody calls back.</returns>
    /// <param name="callback">Gets who showed it, and whether the player saw it to the end.</param>
    public virtual bool showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback)
    {
        if (_adProviders.Find(static provider => provider.isAdAvaliable()) is not { } provider) return false;

        // Callback and mute come before the show, since a provider may answer before its
        // showVideoAdv returns, and the unmute has to follow the mute.
        _adCallback = callback;
        Repository.getInstance().soundManager.muteMusic();
        provider.showVideoAdv(userId, billingItemName, internalAdCallback);
        return true;
    }

    public virtual void internalAdCallback(string providerType, bool completed)
    {
        Repository.getInstance().soundManager.unmuteMusic();
        var callback = _adCallback;
        // Cleared before the call, so that the callback can start another film without its new
        // callback being wiped.
        _adCallback = null;
        callback?.Invoke(providerType, completed);
    }

    public virtual void destroy()
    {
        Delayed.killCallsTo(checkAdAvalibility);
        _adProviders.ForEach(static provider => provider.destroy());
        _adCallback = null;
    }

    void addProvider(string key, object? settings)
    {
        if (settings is not ValueMap values)
        {
            Cc.errorch(CHANNEL, $"The settings of {key} can't be read");
            return;
        }
        // Checked before create, so a network that is switched off gives no warning even when its
        // name is unknown.
        if (!values.flag("enabled")) return;

        Cc.logch(CHANNEL, "Init " + key);
        if (create(key) is not { } provider)
        {
            Cc.warnch(CHANNEL, "Unknown ad provider " + key);
            return;
        }
        provider.initialize(values);
        _adProviders.Add(provider);
    }

    /// <summary>
    /// The key goes in as the provider's type, the name by which it reports to callbacks.
    /// </summary>
    static IVideoAdProvider? create(string key) => key switch
    {
        "unityAds" => new EngineAdsProvider(key),
        "amazonAds" => new AmazonAdsProvider(key),
        "audienceNetwork" => new AudienceNetworkProvider(key),
        "lifeStreetMedia" => new EmptyMediaProvider(key),
        _ => null,
    };
}
