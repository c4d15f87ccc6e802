using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes the gift of the day.</summary>
public class MethodClaimDailyBonusReward() : Method("user.claimBonusReward")
{
    public override void addVersionParamsIntoDictionary(ValueMap map) { }
}
