using pellatrove.misc;
using Platform;
using Xunit;

namespace pellatrove.game.quests;

public sealed class UserQuestTests : IDisposable
{
    public UserQuestTests() => Host.Start(HostMode.Headless);

    public void Dispose() => Host.Reset();

    [Fact]
    public void The_same_tasks_keep_their_progress()
    {
        var quest = parse(new UserQuest(), """
            {"rewards":"[{\"name\":\"coins\",\"count\":5},{\"name\":\"paw\",\"count\":1}]","added":"2026-12-30 10:20:30",
             "tasks":[{"id":1,"type":"ScoreQuest","count":20,"need":100},{"id":2,"type":"IceQuest","count":9,"need":9}]}
            """);
        var scores = quest.tasks![0];
        scores.addCount(0);
        scores.setCount(20);
        Assert.False(scores.dirty);
        scores.addCount(200);
        Assert.Equal((100, 1, true), (scores.count, scores.completed, scores.dirty));
        Assert.Equal(("coins", true), (quest.reward!.name, quest.completed));

        parse(quest, """{"tasks":[{"id":2,"count":0,"need":9}],"added":"2026-12-30 10:20"}""");
        Assert.Equal((scores, null, new DateTime(2026, 12, 30, 10, 20, 30)), (quest.tasks[0], quest.reward, quest.added));

        parse(quest, """{"tasks":[{"id":2,"count":0,"need":9},{"id":3,"count":0,"need":1}]}""");
        Assert.Equal((2, 0, false), (quest.tasks[0].id, quest.tasks[0].count, quest.completed));
    }

    static UserQuest parse(UserQuest quest, string json) => quest.parse(JsonExtension.jsonToDictionary(json));
}
