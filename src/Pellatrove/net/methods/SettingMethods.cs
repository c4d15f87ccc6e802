using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells the player's language.</summary>
public class MethodUserSetLanguage(string lang) : PlainMethod("user.setLanguage", new MethodParams { lang = lang }, MULTI_TRIES)
{
    public override ValueMap? emulateServerResponse() => makeResponse(new ValueMap { ["lang"] = _params!.lang });
}

/// <summary>Tells whether the player wants to hear sounds and music.</summary>
public class MethodUserSetSoundSettings(bool sound, bool music)
    : PlainMethod("user.setSoundSettings", new MethodParams { sound = sound, music = music }, delayed: true);

/// <summary>Tells whether the player wants to see the scenes of the story.</summary>
public class MethodUserSetStorylineSettings(bool show) : PlainMethod("user.setStorylineSettings", new MethodParams { show = show })
{
    public override ValueMap? emulateServerResponse()
    {
        LocalUserDataProcessor.getInstance().user.updateParam("showStoryline", _params!.show);
        return makeResponse(new ValueMap());
    }
}

/// <summary>Tells whether the player wants messages.</summary>
public class MethodUserSetPushNotifSettings(bool enabled)
    : PlainMethod("user.setPushNotifSettings", new MethodParams { enable = enabled }, delayed: true);

/// <summary>Moves the player to another group of those in which things are tried out.</summary>
public class MethodUserSetTestAB(int testAB) : PlainMethod("user.setTestAB", new MethodParams { testAB = testAB });

/// <summary>News for the server that are worth nothing later: offline they are dropped.</summary>
public abstract class OnlineOnlyMethod(string method, bool delayed = true) : Method(method, delayed: delayed)
{
    public override ValueMap? emulateServerResponse()
    {
        if (!isOnline()) skipRequest();
        return null;
    }
}

/// <summary>Says where messages for this device go.</summary>
public class MethodSetNotifToken(string? token) : OnlineOnlyMethod("user.setNotifToken")
{
    protected string? _notificationToken = token;

    public override void addParamsIntoDictionary(ValueMap map) => map["data"] = __isExecutionToString ? "(...)" : _notificationToken;
}

/// <summary>Tells which link brought the player to install the game.</summary>
public class MethodUserSetInstallRef(string mobileRef, string? mobileCampaign)
    : MethodUserSetRef("user.setInstallRefParams", mobileRef, mobileCampaign);

/// <summary>Tells which link brought the player back to the game.</summary>
public class MethodUserSetReturnRef(string mobileRef, string? mobileCampaign)
    : MethodUserSetRef("user.setReturnRefParams", mobileRef, mobileCampaign);

/// <summary>Tells which link the player has followed.</summary>
public abstract class MethodUserSetRef(string name, string mobileRef, string? mobileCampaign) : OnlineOnlyMethod(name)
{
    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["ref"] = mobileRef;
        map["campaign"] = mobileCampaign ?? "";
    }
}
