using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells how far the player is with a task. The game has no quests without their server, so the news is dropped.</summary>
public class MethodQuestProgress : PlainMethod
{
    public MethodQuestProgress(int taskId, int count, bool isDelayed)
        : base("quest.progress", new MethodParams { taskId = taskId, count = count }, delayed: isDelayed) =>
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);

    public override ValueMap? emulateServerResponse()
    {
        skipRequest();
        return null;
    }
}

/// <summary>Takes the reward for a quest.</summary>
public class MethodQuestClaimReward(string? type) : PlainMethod("quest.claimReward", new MethodParams { type = type });

/// <summary>Takes the reward for one task of a quest.</summary>
public class MethodQuestTaskClaimReward(int taskId) : PlainMethod("questTask.claimReward", new MethodParams { taskId = taskId });

/// <summary>Ends the tasks of inviting friends, for developers.</summary>
public class MethodFinishInviteTasks(string friendSocialId)
    : PlainMethod("quest.addCompletedInviteFriendTask", new MethodParams { friendSocialId = friendSocialId });

/// <summary>Asks which steps in the social network are done.</summary>
public class MethodQuestSocialInfo : Method
{
    public MethodQuestSocialInfo() : base("quest.getSocialInfo") => setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
}

/// <summary>Takes the reward for the steps in the social network.</summary>
public class MethodQuestTakeSocial : PlainMethod
{
    public MethodQuestTakeSocial(string? network) : base("quest.takeSocial", new MethodParams { network = network }) =>
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
}

/// <summary>Tells that a step in the social network is done.</summary>
public class MethodQuestCompleteSocial : PlainMethod
{
    public MethodQuestCompleteSocial(string name) : base("quest.completeSocial", new MethodParams { name = name }) =>
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
}

/// <summary>Lets the player do the quests of the social network again, for developers.</summary>
public class MethodUserResetSocialQuest(string? currentUserId)
    : PlainMethod("user.resetSocialQuest", new MethodParams { socialId = currentUserId });
