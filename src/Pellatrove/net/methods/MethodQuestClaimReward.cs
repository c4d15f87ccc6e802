/*
 * Builds the quest.claimReward call, whose type is optional.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes the reward for a quest.</summary>
public class MethodQuestClaimReward : Method
{
    public MethodQuestClaimReward(string? type) : base("quest.claimReward") => setParams(new MethodParams { type = type });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        // A null type leaves the key out instead of sending null.
        if (_params!.type != null) map["type"] = _params.type;
    }
}
