using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells the player's language.</summary>
public class MethodUserSetLanguage : PlainMethod
{
    public MethodUserSetLanguage(string lang) : base("user.setLanguage")
    {
        _maxTries = MULTI_TRIES;
        setParams(new MethodParams { lang = lang });
    }

    public override ValueMap? emulateServerResponse() => makeResponse(new ValueMap { ["lang"] = _params!.lang });
}

/// <summary>Tells whether the player wants to hear sounds and music.</summary>
public class MethodUserSetSoundSettings : PlainMethod
{
    public MethodUserSetSoundSettings(bool sound, bool music) : base("user.setSoundSettings")
    {
        _delayed = true;
        setParams(new MethodParams { sound = sound, music = music });
    }
}

/// <summary>Tells whether the player wants to see the scenes of the story.</summary>
public class MethodUserSetStorylineSettings : PlainMethod
{
    public MethodUserSetStorylineSettings(bool show) : base("user.setStorylineSettings") => setParams(new MethodParams { show = show });

    public override ValueMap? emulateServerResponse()
    {
        LocalUserDataProcessor.getInstance().user.updateParam("showStoryline", _params!.show);
        return makeResponse(new ValueMap());
    }
}

/// <summary>Tells whether the player wants messages.</summary>
public class MethodUserSetPushNotifSettings : PlainMethod
{
    public MethodUserSetPushNotifSettings(bool enabled) : base("user.setPushNotifSettings")
    {
        _delayed = true;
        setParams(new MethodParams { enable = enabled });
    }
}

/// <summary>Moves the player to another group of those in which things are tried out.</summary>
public class MethodUserSetTestAB : PlainMethod
{
    public MethodUserSetTestAB(int testAB) : base("user.setTestAB") => setParams(new MethodParams { testAB = testAB });
}

/// <summary>News for the server that are worth nothing later: offline they are dropped.</summary>
public abstract class OnlineOnlyMethod : Method
{
    protected OnlineOnlyMethod(string method) : base(method) => _delayed = true;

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
    protected string _mobileRef = mobileRef;
    protected string _mobileCampaign = mobileCampaign ?? "";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["ref"] = _mobileRef;
        map["campaign"] = _mobileCampaign;
    }
}
