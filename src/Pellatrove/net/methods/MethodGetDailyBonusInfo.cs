using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for the gifts of these days. Offline there is none.</summary>
public class MethodGetDailyBonusInfo : Method
{
    public MethodGetDailyBonusInfo() : base("user.getDailyBonusInfo") => _maxTries = MULTI_TRIES;

    public override ValueMap? emulateServerResponse() => isOnline() ? null : makeResponse(new ValueMap { ["current"] = -1 });
}
