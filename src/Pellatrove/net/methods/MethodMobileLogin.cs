/*
 * Gathers the device id, language and install date when the login is built, and adds the
 * advertising id and the tokens when the request is filled. Online, emulateServerResponse returns
 * null to leave the answer to the server, and checkServerResponse saves a usable one under SAVED.
 * Offline, that saved answer takes the server's place, so the login throws if there is none.
 */
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.net.methodsParams;
using Platform;
using vantex.errors;

namespace pellatrove.net.methods;

/// <summary>Tells the server who the player is; the answer holds the parameters of the game.</summary>
public class MethodMobileLogin : Method
{
    const string SAVED = "config.flashVars";

    public MethodMobileLogin() : base("mobile.login") => setParams(new MobileLoginParams
    {
        deviceId = Host.Device.Id,
        lang = getDefaultLanguage(),
        installDateUTC = installDate(),
    });

    public override bool updateLocalData => false;

    /// <summary>The player's choice, or else the language of the device.</summary>
    public virtual string getDefaultLanguage()
    {
        // Runs from the constructor, so an override must not rely on fields that its own
        // constructor body sets.
        var settings = LocalData.getInstance();
        // An empty setting means no choice yet; the device's language is then stored, and later
        // changes of the device's language no longer count.
        if (settings.getString(LocalData.LANGUAGE) == "") settings.setString(LocalData.LANGUAGE, Host.Device.Language);
        return settings.getString(LocalData.LANGUAGE);
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        var login = (MobileLoginParams)_params!;
        map["deviceId"] = login.deviceId;
        map["installDateUTC"] = login.installDateUTC;
        map["lang"] = login.lang;
        map["adId"] = PlatformInfo.getAdvertisingIdentifier();
        // The constructor sets neither token, and a null one goes out as an empty string.
        map["pushToken"] = login.pushToken ?? "";
        map["userToken"] = login.fbToken ?? "";
    }

    public override void addVersionParamsIntoDictionary(ValueMap map) { }

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        if (LocalDataProcessor.getSavedResponse(SAVED) is not { } answer)
            throw new Error("No config.flashVars response ! Use Game->Resource Downloader to get dynamic resources");
        // The saved answer may hold the language of an earlier session, so the present one
        // replaces it.
        if (answer.part("response") is { } parameters) parameters["lang"] = _params!.lang;
        return answer;
    }

    /// <summary>An answer with which the game couldn't start again is not kept.</summary>
    public override void checkServerResponse(ValueMap data)
    {
        // Three things are needed to overwrite the saved answer: no error key, a non-empty API
        // host and the mobile flag. Otherwise the older one stays for offline starts.
        if (!data.ContainsKey("error") && data.part("response") is { } parameters
            && parameters.text(ApplicationConfig.API_HOST) is { Length: > 0 } && parameters.flag(ApplicationConfig.MOBILE))
            LocalDataProcessor.updateSavedResponse(SAVED, data);
        else
            Cc.warnch(method, "Bad data recieved");
    }

    /// <summary>When the game was first played on this device.</summary>
    static double installDate()
    {
        var settings = LocalData.getInstance();
        // Zero or less counts as not stored: the first call writes the present time, and later
        // calls return that same value.
        if (settings.getFloat(LocalData.FIRST_SESSION_DATE) <= 0) settings.setFloat(LocalData.FIRST_SESSION_DATE, TimeUtil.getUTCTime());
        return settings.getFloat(LocalData.FIRST_SESSION_DATE);
    }
}
