using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Takes the reward for one task of a quest.</summary>
public class MethodQuestTaskClaimReward : Method
{
    public MethodQuestTaskClaimReward(int taskId) : base("questTask.claimReward") => setParams(new MethodParams { taskId = taskId });

    public override void addParamsIntoDictionary(ValueMap map) => map["taskId"] = _params!.taskId;
}
