using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.net.methodsParams;
using pellatrove.social;
using vantex.errors;

namespace pellatrove.net.methods;

/// <summary>Tells the server who the player is; the answer holds the parameters of the game.</summary>
public class MethodMobileLogin : Method
{
    /// <summary>Where the device keeps the answer.</summary>
    public const string SAVED = "config.flashVars";

    public MethodMobileLogin() : base("mobile.login", tellsVersion: false) => setParams(new MobileLoginParams
    {
        deviceId = NativeAppHelper.getDeviceId(),
        lang = getDefaultLanguage(),
        installDateUTC = installDate(),
        pushToken = NativeAppHelper.getPushToken(),
        fbToken = SocialApi.getInstance().accessToken,
    });

    public override bool updateLocalData => false;
    public override bool needsAnswer => true;

    /// <summary>The player's choice, or else the language of the device.</summary>
    public virtual string getDefaultLanguage()
    {
        var settings = LocalData.getInstance();
        if (settings.getString(LocalData.LANGUAGE) == "") settings.setString(LocalData.LANGUAGE, NativeAppHelper.getDeviceLang());
        return settings.getString(LocalData.LANGUAGE);
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        var (login, adId) = ((MobileLoginParams)_params!, PlatformInfo.getAdvertisingIdentifier());
        Cc.logch(method, "Ad id is:", adId);
        map["deviceId"] = login.deviceId;
        map["installDateUTC"] = login.installDateUTC;
        map["lang"] = login.lang;
        map["adId"] = adId;
        map["pushToken"] = login.pushToken ?? "";
        map["userToken"] = login.fbToken ?? "";
    }

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        if (LocalDataProcessor.getSavedResponse(SAVED) is not { } answer)
            throw new Error("No config.flashVars response ! Use Game->Resource Downloader to get dynamic resources");
        if (answer.response() is { } parameters) parameters["lang"] = _params!.lang;
        return answer;
    }

    /// <summary>An answer with which the game couldn't start again is not kept.</summary>
    public override void checkServerResponse(ValueMap data)
    {
        if (!data.ContainsKey("error") && data.response() is { } parameters
            && parameters.text(ApplicationConfig.API_HOST) is { Length: > 0 } && parameters.flag(ApplicationConfig.MOBILE))
            LocalDataProcessor.updateSavedResponse(SAVED, withoutLogin(data, parameters));
        else
            Cc.warnch(method, "Bad data recieved");
    }

    /// <summary>Who takes the save to another computer doesn't become this player there, and no server has begun with a save that it hasn't seen.</summary>
    static ValueMap withoutLogin(ValueMap data, ValueMap parameters)
    {
        var (saved, kept) = (new ValueMap(), new ValueMap());
        foreach (var (key, value) in data) saved[key] = value;
        foreach (var (key, value) in parameters)
            if (key is not (ApplicationConfig.TOKEN or ApplicationConfig.HAS_SAVE)) kept[key] = value;
        saved["response"] = kept;
        return saved;
    }

    /// <summary>When the game was first played on this device.</summary>
    static double installDate()
    {
        var settings = LocalData.getInstance();
        if (settings.getFloat(LocalData.FIRST_SESSION_DATE) <= 0) settings.setFloat(LocalData.FIRST_SESSION_DATE, TimeUtil.getUTCTime());
        return settings.getFloat(LocalData.FIRST_SESSION_DATE);
    }
}

/// <summary>Asks for more time with this login.</summary>
public class MethodTokenExtend() : Method("token.extend");

/// <summary>Asks for the server's time.</summary>
/// <param name="time">The device's, in milliseconds.</param>
public class MethodSyncTime(double time) : PlainMethod("sync.time", new MethodParams { time = time }, MULTI_TRIES)
{
    public override bool updateLocalData => false;
    public override bool needsAnswer => true;

    public override void addVersionParamsIntoDictionary(ValueMap map) { }

    public override ValueMap? emulateServerResponse() => isOnline()
        ? null
        : makeResponse(new ValueMap { ["clientTime"] = _params!.time, ["serverTime"] = _params.time, ["local"] = true });
}

/// <summary>Asks for the settings of the game.</summary>
public class MethodConfigGame() : Method(SAVED, maxTries: MULTI_TRIES, delayed: true)
{
    /// <inheritdoc cref="MethodMobileLogin.SAVED"/>
    public const string SAVED = "config.game";

    public override bool updateLocalData => false;
    public override bool needsAnswer => true;

    public override ValueMap? emulateServerResponse() => isOnline()
        ? null
        : LocalDataProcessor.getSavedResponse(SAVED)
            ?? throw new Error("No config.game response ! Use Game->Resource Downloader to get dynamic resources");

    public override void checkServerResponse(ValueMap data)
    {
        if (data.ContainsKey("error") || data.response() == null) Cc.warnch(method, "Bad data recieved");
        else Delayed.call2(0, keepIfUsed, data, Repository.getInstance().gameConfig);
    }

    /// <summary>Settings that the game can't read would keep it from ever starting again.</summary>
    static void keepIfUsed(ValueMap data, GameConfig before)
    {
        if (Repository.getInstance().gameConfig != before) LocalDataProcessor.updateSavedResponse(SAVED, data);
    }
}

/// <summary>Makes the connector send the batch that waits. It isn't sent itself.</summary>
public class MethodFlush() : OnlineOnlyMethod("flush", delayed: false);

/// <summary>Asks for a piece of news.</summary>
public class MethodNewsGet(string? network, int newsId)
    : PlainMethod("news.get", new MethodParams { network = network, newsId = newsId }, MULTI_TRIES);
