using injection;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game.events;
using pellatrove.game.quests.list;
using pellatrove.misc;
using pellatrove.net.methods;
using pellatrove.state;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using Xunit;

namespace pellatrove.game.quests;

public sealed class QuestManagerTests : PlayerTestBase
{
    const string QUEST = """
        {"locations":[{"location":1}],"levels":[{"level":1,"completed":1},{"level":2}],
         "quest":{"tasks":[{"id":1,"type":"LineQuest","count":95,"need":100},{"id":2,"type":"LevelQuest","need":9},
                           {"id":3,"type":"SendLiveQuest","need":1},{"id":4,"type":"unknown","need":1}]}}
        """;

    [Fact]
    public void Every_move_counts_once()
    {
        var user = player(QUEST);
        var injector = new Injector();
        injector.MapValue<DialogManager>(new TestDialogs());
        var manager = injector.instantiateUnmapped<QuestManager>();
        listen(QuestEvent.COMPLETED);
        manager.initialize();
        Assert.Equal(1, count(2));

        var counter = new LevelCounter();
        counter.setCounterValue("effect_horizontal", 1);
        counter.setCounterValue("effect_vertical", 1);
        move(counter);
        Assert.Equal(97, count(1));
        counter.addCounterValue("effect_vertical", 1);
        move(counter);
        Assert.Equal(98, count(1));
        counter.addCounterValue("effect_vertical", 9);
        move(counter);
        move(counter);
        Assert.Equal((100, 1), (count(1), news.Count));
        Assert.Equal("""[{"id":1, "count":100}, {"id":2, "count":1}]""", reported());
        Assert.Null(reported());

        user.updateData(data("""{"ended":{"level":2,"completed":1}}"""));
        user.addLevel(data("""{"level":3}"""));
        Assert.Equal(2, count(2));
        repository.dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, QuestManager.SEND_LIVE_QUEST));
        Assert.Equal(1, count(3));
        Assert.True(manager.openDialogAtStart());

        int count(int id) => user.quest.tasks![id - 1].count;
        static void move(LevelCounter counter) => repository.dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_FIELD, counter));

        string? reported()
        {
            injector.MapValue(manager);
            Methods.injector = injector;
            var end = Methods.makeLevelEnd(2, 100, 1, completed: true, 0);
            Methods.injector = null;
            var sent = new ValueMap();
            end.addParamsIntoDictionary(sent);
            return sent.text("quest");
        }
    }

    [Fact]
    public void Mobile_devices_have_no_quests()
    {
        player(QUEST);
        repository.isMobile = true;
        var manager = new QuestManager();
        manager.initialize();
        repository.dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_SOCIAL, QuestManager.SEND_LIVE_QUEST));
        Assert.Equal(0, repository.user.quest.tasks![2].count);
        Assert.False(manager.openDialogAtStart());
        Assert.Null(manager.getSocialQuestCallbacks(QuestManager.INVITE_QUEST));
    }

    [Theory]
    [InlineData("ScoreQuest", "scores")]
    [InlineData("StonesQuest", "pink")]
    [InlineData("RuneQuest", "rune_eye")]
    [InlineData("DiagonalQuest", "effect_diagonal_cross")]
    [InlineData("IceQuest", "ice")]
    [InlineData("MarchQuest", "moves_made")]
    [InlineData("BonusBonusQuest", "squareSuper")]
    public void Tasks_count_what_happens_on_the_board(string type, string happens)
    {
        var counter = new LevelCounter();
        counter.setCounterValue(happens, 3);
        var item = task(type);
        item.updateCounter(counter);
        Assert.Equal(3, item.questData.count);
    }

    [Fact]
    public void Tasks_are_saved_one_after_the_other()
    {
        List<string?> saved = [];
        var tasks = new SaveTasks([task("IceQuest"), task("MarchQuest")], (item, _) => saved.Add(item.questType));
        tasks.execute();
        Assert.Equal(["IceQuest"], saved);
        tasks.onResponse([]);
        tasks.onResponse([]);
        Assert.Equal(["IceQuest", "MarchQuest"], saved);
    }

    [Theory]
    [InlineData(GameState.MAP_STATE, true, "QuestTemplate", 1)]
    [InlineData(GameState.LEVEL_STATE, true, "", 1)]
    [InlineData(GameState.MAP_STATE, false, "", 0)]
    public void The_last_step_of_a_social_task_is_shown(string screen, bool completed, string opened, int told)
    {
        var dialogs = new OpenedDialogs();
        repository.dialogManager = dialogs;
        repository.currentStateName = screen;
        listen(QuestEvent.COMPLETED);
        new SaveTaskProgress(task("InviteQuest"), completed).execute(static (_, whenSaved) => whenSaved([]));
        Assert.Equal((opened, told), (string.Join(' ', dialogs.opened), news.Count));
    }

    static QuestItem task(string type)
    {
        var item = QuestManager.questItemFactory(type);
        item.questData = new QuestData(1, type, 0, 100);
        return item;
    }
}
