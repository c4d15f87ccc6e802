using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells how far the player is with a task. The game has no quests without their server, so the news is dropped.</summary>
public class MethodQuestProgress : PlainMethod
{
    public MethodQuestProgress(int taskId, int count, bool isDelayed) : base("quest.progress")
    {
        _delayed = isDelayed;
        setParams(new MethodParams { taskId = taskId, count = count });
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
    }

    public override ValueMap? emulateServerResponse()
    {
        skipRequest();
        return null;
    }
}

/// <summary>Takes the reward for a quest.</summary>
public class MethodQuestClaimReward : Method
{
    public MethodQuestClaimReward(string? type) : base("quest.claimReward") => setParams(new MethodParams { type = type });

    public override void addParamsIntoDictionary(ValueMap map)
    {
        if (_params!.type != null) map["type"] = _params.type;
    }
}

/// <summary>Takes the reward for one task of a quest.</summary>
public class MethodQuestTaskClaimReward : PlainMethod
{
    public MethodQuestTaskClaimReward(int taskId) : base("questTask.claimReward") => setParams(new MethodParams { taskId = taskId });
}

/// <summary>Ends the tasks of inviting friends, for developers.</summary>
public class MethodFinishInviteTasks : PlainMethod
{
    public MethodFinishInviteTasks(string friendSocialId) : base("quest.addCompletedInviteFriendTask") =>
        setParams(new MethodParams { friendSocialId = friendSocialId });
}

/// <summary>Asks which steps in the social network are done.</summary>
public class MethodQuestSocialInfo : Method
{
    public MethodQuestSocialInfo() : base("quest.getSocialInfo") => setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
}

/// <summary>Takes the reward for the steps in the social network.</summary>
public class MethodQuestTakeSocial : PlainMethod
{
    public MethodQuestTakeSocial(string? network) : base("quest.takeSocial")
    {
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
        setParams(new MethodParams { network = network });
    }
}

/// <summary>Tells that a step in the social network is done.</summary>
public class MethodQuestCompleteSocial : PlainMethod
{
    public MethodQuestCompleteSocial(string name) : base("quest.completeSocial")
    {
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
        setParams(new MethodParams { name = name });
    }
}

/// <summary>Lets the player do the quests of the social network again, for developers.</summary>
public class MethodUserResetSocialQuest : PlainMethod
{
    public MethodUserResetSocialQuest(string? currentUserId) : base("user.resetSocialQuest") =>
        setParams(new MethodParams { socialId = currentUserId });
}
