using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for the gifts of these days. Offline there is none.</summary>
public class MethodGetDailyBonusInfo() : Method("user.getDailyBonusInfo", maxTries: MULTI_TRIES)
{
    public override ValueMap? emulateServerResponse() => isOnline() ? null : makeResponse(new ValueMap { ["current"] = -1 });
}

/// <summary>Takes the gift of the day.</summary>
public class MethodClaimDailyBonusReward() : Method("user.claimBonusReward", tellsVersion: false);

/// <summary>Asks what can be won in the lotteries.</summary>
public class MethodConfigLottery() : Method("config.lottery", maxTries: MULTI_TRIES, delayed: true);

/// <summary>Turns the wheel of a lottery.</summary>
public class MethodLotterySpin(string lottery) : PlainMethod("lottery.spin", new MethodParams { lottery = lottery });
