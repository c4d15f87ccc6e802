using System.Globalization;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.singleton;
using pellatrove.loader;
using pellatrove.misc;

namespace pellatrove;

/// <summary>What the game was started with: the launch parameters, and after the login the server's in their place.</summary>
/// <remarks>What is absent reads as null, false or 0, also before <see cref="init"/>.</remarks>
public class ApplicationConfig : ISingleton
{
    public const string REFERRER = "ref";
    public const string NETWORK = "network";
    public const string MODE = "mode";
    public const string TOKEN = "token";
    public const string RESOURCES = "resources";
    public const string API_HOST = "apiHost";
    public const string VERSION = "version";
    public const string STATIC_VERSION = "staticVersion";
    public const string SERVER_VERSION = "serverVersion";
    public const string FIRST_SESSION = "firstSession";
    public const string PAYED_USER = "pu";
    public const string APP_ID = "appId";
    public const string LANG = "lang";
    public const string STATUS_OFFER = "statusOffer";
    public const string TEST_AB = "testAB";
    public const string ANALYTICS_SECRET_KEY = "analyticsSecretKey";
    public const string ANALYTICS_GAME_KEY = "analyticsGameKey";
    public const string INTERNAL_ANALYTICS_URL = "internalAnalyticsUrl";
    public const string AD_CAMPAIGN = "ad_campaign";
    public const string FB_SOURCE = "fb_source";
    public const string AUTOSTART_FROM_PRELOADER = "autostartLevelFromPreloader";
    public const string SOUND = "sound";
    public const string MUSIC = "music";
    public const string APP_INSTALLED = "appInstalled";
    public const string ADMIN = "admin";
    public const string IS_EDITOR = "isEditor";
    public const string PLAYED = "played";
    public const string APP_NAME = "appName";
    public const string MOBILE = "mobile";
    public const string OG_STORY_URL = "storyUrl";
    public const string SOCIAL_ID = "socialId";
    public const string USER_ID = "userId";
    public const string HAS_SAVE = "hasSave";
    public const string SUPPORT_EMAIL = "supportEmail";
    public const string RATE_URL = "rateUrl";
    public const string GAME_URL = "gameUrl";
    public const string AD_VIDEO_BANNER = "advideoBanner";
    public const string BILLING_ICONS_URL = "billingIconsUrl";
    public const string COMMUNITY_URL = "communityUrl";
    public const string HAS_APP_STORE = "adappStoreDownloadBanner";
    public const string HAS_AMAZON = "adamazonDownloadBanner";
    public const string HAS_GOOGLE_PLAY = "adgooglePlayDownloadBanner";
    public const string RELATIVE_GAMES = "relativeGames";
    public const string ACTUAL_BUNDLE_VERSION = "actualBundleVersion";
    public const string FORCE_UPDATE = "forceUpdate";

    const string DEFAULT_MODE = "PROD";

    /// <summary>Where players rate the game when the parameters don't say, by social platform. Empty until it has pages there.</summary>
    static readonly Dictionary<string, string> DEFAULT_RATE_URLS = new() { ["FB"] = "", ["GP"] = "", ["APPSTORE"] = "" };

    /// <summary>What whoever starts the program says himself. It takes the place of the same parameters from elsewhere.</summary>
    public static readonly ValueMap given = [];

    static ApplicationConfig? _instance;

    ValueMap? _config;

    public ApplicationConfig() => SingletonManager.getInstance().addSingleton(this);

    /// <summary>The parameters themselves; null before <see cref="init"/>.</summary>
    public virtual ValueMap? config => _config;

    public virtual VersionsFactory versionsFactory { get; } = new();

    public virtual string? referrer => text(REFERRER);
    public virtual string? network => text(NETWORK);

    /// <summary>In upper case, such as "PROD", "QA" or "DEV".</summary>
    public virtual string mode => text(MODE)?.ToUpperInvariant() ?? DEFAULT_MODE;

    public virtual string? token => text(TOKEN);

    /// <summary>The address under which all resource files lie.</summary>
    public virtual string? resources => text(RESOURCES);

    public virtual string? apiHost => text(API_HOST);
    public virtual string? version => text(VERSION);
    public virtual string? staticVersion => text(STATIC_VERSION);
    public virtual string serverVersion => text(SERVER_VERSION) is { Length: > 0 } known ? known : "unknown";
    public virtual bool firstSession => getBoolParameter(FIRST_SESSION);
    public virtual bool isPayedUser => getBoolParameter(PAYED_USER);

    /// <summary>Begins the name of every setting that is kept on the device.</summary>
    public virtual string? appId => text(APP_ID);

    /// <summary>The language of texts, "null" when absent. Setting it loads that language, also when it is the same.</summary>
    public virtual string serverLang
    {
        get => TextForm.of(getParameter(LANG));
        set
        {
            if (value != serverLang)
            {
                (_config ??= [])[LANG] = value;
                LocalData.getInstance().setString(LocalData.LANGUAGE, value);
            }
            CoreLoader.getInstance()?.loadLanguage();
        }
    }

    public virtual bool statusOffer => getBoolParameter(STATUS_OFFER);

    /// <summary>The group of players in which things are tried out; group 0 has the usual ones.</summary>
    public virtual int testAB => integer(TEST_AB);

    public virtual string? analyticsSecretKey => text(ANALYTICS_SECRET_KEY);
    public virtual string? analyticsGameKey => text(ANALYTICS_GAME_KEY);
    public virtual string? internalAnalyticsUrl => text(INTERNAL_ANALYTICS_URL);
    public virtual string? adCampaign => text(AD_CAMPAIGN);
    public virtual bool fromAppCenter => text(FB_SOURCE) == "appcenter";
    public virtual bool autostartLevelFromPreloader => getBoolParameter(AUTOSTART_FROM_PRELOADER);
    public virtual bool sound => getBoolParameter(SOUND);
    public virtual bool music => getBoolParameter(MUSIC);
    public virtual bool appInstalled => getBoolParameter(APP_INSTALLED);
    public virtual bool isAdmin => isOne(ADMIN);
    public virtual bool isEditor => isOne(IS_EDITOR);
    public virtual int played => integer(PLAYED);
    public virtual string? appName => text(APP_NAME);
    public virtual bool isMobile => getBoolParameter(MOBILE);
    public virtual string? storyUrl => text(OG_STORY_URL);

    public virtual string? socialId
    {
        get => text(SOCIAL_ID);
        set
        {
            if (_config != null) _config[SOCIAL_ID] = value;
        }
    }

    public virtual bool isSyncedWithFB => !string.IsNullOrEmpty(socialId);
    public virtual string? userId => text(USER_ID);

    /// <summary>The server has begun with what is saved on this device.</summary>
    public virtual bool hasSave => getBoolParameter(HAS_SAVE);

    public virtual string? supportEmail => text(SUPPORT_EMAIL);

    public virtual string? rateUrl => text(RATE_URL) is { Length: > 0 } given
        ? given
        : DEFAULT_RATE_URLS.GetValueOrDefault(PlatformInfo.getSocialPlatform() ?? "") ?? text(RATE_URL);

    public virtual string? gameUrl => text(GAME_URL) is { Length: > 0 } given ? given : rateUrl;
    public virtual bool isAdVideoEnabled => getBoolParameter(AD_VIDEO_BANNER);
    public virtual string? billingIconsUrl => text(BILLING_ICONS_URL);
    public virtual string? communityUrl => text(COMMUNITY_URL);
    public virtual bool hasAppStore => getBoolParameter(HAS_APP_STORE);
    public virtual bool hasAmazon => getBoolParameter(HAS_AMAZON);
    public virtual bool hasGooglePlay => getBoolParameter(HAS_GOOGLE_PLAY);
    public virtual bool hasMobileVersion => hasAppStore || hasAmazon || hasGooglePlay;

    /// <summary>The maker's other games, by their names.</summary>
    public virtual ValueMap? relativeGames
    {
        get
        {
            if (getParameter(RELATIVE_GAMES) is not string json) return getParameter(RELATIVE_GAMES) as ValueMap;

            var games = JsonExtension.jsonToDictionary(json);
            if (games == null) Cc.error($"Invalid relative games JSON => \"{json}\"");
            return games;
        }
    }

    /// <summary>The number of the newest program there is.</summary>
    public virtual int actualBundleVersion => text(ACTUAL_BUNDLE_VERSION) is not { } newest ? 1
        : int.TryParse(newest, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public virtual bool forceUpdate => getBoolParameter(FORCE_UPDATE);

    public static ApplicationConfig getInstance() => _instance ??= new ApplicationConfig();

    public virtual void destroy() => _instance = null;

    /// <summary>Replaces everything. The map itself is kept, and later changes go into it.</summary>
    public virtual void init(ValueMap config)
    {
        foreach (var (name, value) in given) config[name] = value;
        _config = config;
    }

    public virtual object? getParameter(string name) => _config?[name];

    /// <summary>True for the flag and for its word; the number 1 is false.</summary>
    public virtual bool getBoolParameter(string name) => text(name)?.ToLowerInvariant() == "true";

    public virtual void updateParameterValue(string name, object? newValue)
    {
        if (_config == null)
        {
            Cc.error("ApplicationConfig : error! config haven't been inited yet");
            return;
        }
        Cc.warn($"ApplicationConfig : changing {name} from {TextForm.of(_config[name])} to {TextForm.of(newValue)}");
        _config[name] = newValue;
    }

    public virtual void adminSetTestAB(int group) => (_config ??= [])[TEST_AB] = group;

    /// <summary>The address of a resource file. It changes with the file, so that no old copy is taken for the new one.</summary>
    /// <param name="noCache">Gives another address each time.</param>
    public virtual string getFullPath(string relativePath, bool noCache = false) =>
        address(relativePath, noCache ? TextForm.of(DateTimeOffset.UtcNow.ToUnixTimeMilliseconds()) : versionsFactory.getFileVersion(relativePath));

    /// <summary>The address of the table of versions, which can't tell its own.</summary>
    public virtual string getFullPathVersionsJson(string relativePath) => address(relativePath, staticVersion);

    string address(string path, string? version) => $"{resources}{path}?v={version}";

    string? text(string name) => getParameter(name) is { } value ? TextForm.of(value) : null;

    int integer(string name) => getParameter(name) switch
    {
        int number => number,
        var other when ValueForm.toNumber(other) is var number && double.IsFinite(number) => (int)number,
        _ => 0,
    };

    bool isOne(string name) => getParameter(name) is 1 or 1.0;
}
