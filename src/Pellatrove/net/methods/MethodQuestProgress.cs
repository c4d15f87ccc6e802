using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells how far the player is with a task. The game has no quests without their server, so the news is dropped.</summary>
public class MethodQuestProgress : Method
{
    public MethodQuestProgress(int taskId, int count, bool isDelayed) : base("quest.progress")
    {
        _delayed = isDelayed;
        setParams(new MethodParams { taskId = taskId, count = count });
        setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["taskId"] = _params!.taskId;
        map["count"] = _params.count;
    }

    public override ValueMap? emulateServerResponse()
    {
        skipRequest();
        return null;
    }
}
