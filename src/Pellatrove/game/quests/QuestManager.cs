using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.game.quests.list;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.windows.dialogManager;
using vantex.events;

namespace pellatrove.game.quests;

/// <summary>Counts the progress of the player's quest and reports it to the server. On mobile devices there are no quests.</summary>
public partial class QuestManager
{
    public const string SCORE_QUEST = "ScoreQuest";
    public const string YELLOW_QUEST = "YellowQuest";
    public const string BLUE_QUEST = "BlueQuest";
    public const string RED_QUEST = "RedQuest";
    public const string GREEN_QUEST = "GreenQuest";
    public const string ORANGE_QUEST = "OrangeQuest";
    public const string PURPLE_QUEST = "PurpleQuest";
    public const string PINK_QUEST = "PinkQuest";
    public const string MILK_QUEST = "MilkQuest";
    public const string BOMB_QUEST = "BombQuest";
    public const string LINE_QUEST = "LineQuest";
    public const string SUPER_QUEST = "SuperQuest";
    public const string SQUARE_QUEST = "SquareQuest";
    public const string DIAGONAL_QUEST = "DiagonalQuest";
    public const string ICE_QUEST = "IceQuest";
    public const string STONES_QUEST = "StonesQuest";
    public const string RUNE_QUEST = "RuneQuest";
    public const string MARCH_QUEST = "MarchQuest";
    public const string BONUS_BONUS_QUEST = "BonusBonusQuest";
    public const string LINE_BOMB_QUEST = "LineBombQuest";
    public const string LEVEL_QUEST = "LevelQuest";
    public const string INVITE_QUEST = "InviteQuest";
    public const string SEND_LIVE_QUEST = "SendLiveQuest";
    public const string POST_WIN_QUEST = "PostWinQuest";
    public const string REQUEST_LIVE_QUEST = "RequestLiveQuest";

    const int TASKS = 3;

    /// <summary>The tasks whose progress goes to the server with the result of a level.</summary>
    public static readonly List<string> postLevelTypes = [.. QuestTypes.PLAYED.Keys];

    [Injected] protected DialogManager _dialogManager;

    protected List<QuestItem> _items = [];

    /// <summary>The level's counter as it was at the end of the last move.</summary>
    protected LevelCounter? _previous;

    readonly Repository _repository = Repository.getInstance();

    public virtual bool enabled => !_repository.isMobile;

    /// <summary>The player has seen the quest since the game was started.</summary>
    public virtual bool showed { get; set; }

    public virtual void initialize()
    {
        if (!enabled) return;
        createSocialQuestsCallbacks();
        loadQuests();
        _repository.addEventListener(QuestEvent.QUESTS_UPDATED, questsUpdateHandler);
        _repository.addEventListener(QuestEvent.PROGRESS_FIELD, progressFieldHandler);
        _repository.addEventListener(QuestEvent.PROGRESS_SOCIAL, progressSocialHandler);
        _repository.addEventListener(QuestEvent.SAVE_PROGRESSES, saveProgressesHandler);
        _repository.addEventListener(QuestEvent.OPEN_LEVEL, openLevelHandler);
    }

    public virtual void loadQuests()
    {
        updateCheckers();
        progressLevel();
    }

    /// <summary>The player hasn't seen yet that the quest is done.</summary>
    public virtual bool progressAndShowed() =>
        completedTasks() is { Count: TASKS } completed && completed.Exists(static task => !task.playedAnimation);

    public virtual bool openDialogAtStart() => completedTasks().Count > 1;

    /// <summary>The first task is left, and the player can do it right now.</summary>
    public virtual bool isShowQuestArrow() => openDialogAtStart() && _items.Count > 0 && _items[0].questData.completed == 0
        && getSocialQuestCallbacks(_items[0].questType) != null;

    /// <summary>The progress that goes to the server with the result of a level.</summary>
    public virtual List<QuestItem> getPostLevelItems() => enabled ? _items.FindAll(filterItems) : [];

    public static bool filterItems(QuestItem item) => item.questData.dirty && postLevelTypes.Contains(item.questType!);

    public virtual QuestItem? getQuestItem(string? questType) => _items.Find(item => item.questType == questType);

    public virtual void updateCheckers() => _items = [.. (_repository.user.quest.tasks ?? []).Select(static task =>
    {
        var item = questItemFactory(task.type);
        item.questData = task;
        return item;
    })];

    /// <summary>Finds who counts a kind of task. Those of the social network count themselves.</summary>
    public static QuestItem questItemFactory(string? questType)
    {
        if (questType != null && QuestTypes.PLAYED.TryGetValue(questType, out var make)) return make();
        if (questType is not (INVITE_QUEST or SEND_LIVE_QUEST or POST_WIN_QUEST or REQUEST_LIVE_QUEST))
            Cc.error("QUEST NOT FOUND " + questType);
        return new QuestItem();
    }

    public virtual void progressLevel()
    {
        if (getQuestItem(LEVEL_QUEST) is not { } item) return;
        item.updateProgress();
        saveProgress(item);
    }

    /// <summary>The end of a move.</summary>
    public virtual void progressFieldHandler(Event @event)
    {
        var counter = (LevelCounter)((QuestEvent)@event).data!;
        var difference = getDifference(counter);
        foreach (var item in _items.FindAll(static item => item.questData.completed == 0))
        {
            item.updateCounter(difference);
            if (item.questData.completed == 1) _repository.dispatchEvent(new QuestEvent(QuestEvent.COMPLETED, item.questData));
            saveProgress(item);
        }
        _previous = counter.copy();
    }

    /// <summary>What the last move has brought. The first one of a level brings all that the level has counted.</summary>
    public virtual LevelCounter getDifference(LevelCounter counter)
    {
        if (counter.getValue(LevelCounter.VERSION) == 0)
        {
            counter.setCounterValue(LevelCounter.VERSION, Random.Shared.Next(1, int.MaxValue));
            _previous = null;
        }
        return _previous == null ? counter : counter.difference(_previous);
    }

    /// <summary>The player has done something in the social network.</summary>
    public virtual void progressSocialHandler(Event @event)
    {
        if (getQuestItem(TextForm.of(((QuestEvent)@event).data)) is not { } item) return;
        var before = item.questData.completed;
        item.questData.addCount(1);
        new SaveTaskProgress(item, completed: before != item.questData.completed).execute(saveProgress);
    }

    /// <summary>The player leaves a level.</summary>
    public virtual void saveProgressesHandler(Event @event) => new SaveTasks(getPostLevelItems(), saveProgress).execute();

    /// <param name="callback">Runs when the server has answered; never when there was nothing new.</param>
    public virtual void saveProgress(QuestItem item, Action<ValueMap>? callback = null)
    {
        var task = item.questData;
        if (!task.dirty) return;
        var isDelayed = !_dialogManager.isWindowOpened(DialogList.QUEST_DIALOG);
        ApiConnector.getInstance().call(Methods.makeQuestProgress(task.id, task.count, isDelayed), callback);
        Analytics.trackDesign(CategoryQuest.progress(task.id), task.count, Analytics.areaLastLv());
    }

    public virtual void questsUpdateHandler(Event @event) => loadQuests();

    public virtual void openLevelHandler(Event @event) => progressLevel();

    List<QuestData> completedTasks() =>
        enabled ? (_repository.user.quest.tasks ?? []).FindAll(static task => task.completed == 1) : [];
}
