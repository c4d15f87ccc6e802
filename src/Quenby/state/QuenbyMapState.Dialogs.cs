using pellatrove.domain;
using pellatrove.domain.mails;
using pellatrove.domain.top;
using pellatrove.game.quests;
using pellatrove.location;
using pellatrove.net;
using pellatrove.quorlin.location;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.mapMenuDialog;
using quenby.windows.dialogManager;
using quenby.windows.recipe;

namespace quenby.state;

/// <remarks>This part opens the dialogs that are due when the player comes to the map.</remarks>
public partial class QuenbyMapState
{
    const string MAIL = "MAIL";

    /// <summary>In this run.</summary>
    protected static bool _presentDialogShowed;

    /// <summary>The last step of the show may also lead to the lesson about letter boxes.</summary>
    public override void triggerScript(Action callback)
    {
        // It forgets the result.
        var level = levelForLesson();
        base.triggerScript(callback);
        if (level is { } ended) firstMailBox?.checkShowTutorial(ended, scrollMapToLevel);
    }

    /// <returns>The level that was just won. While its location is celebrated, the lesson waits for the next visit.</returns>
    int? levelForLesson()
    {
        if (_levelResult.endedLevel is not { } ended) return firstMailBox?.popPostponedEndedLevelForCheck();
        if (_levelResult.result != LevelResultDO.WIN_RESULT) return null;
        if (!_showedLocationCompleteDialog) return ended.level;

        firstMailBox?.setPostponedEndedLevelForCheck(ended.level);
        return null;
    }

    public virtual void checkNewRecipeDialog()
    {
        if (_levelResult.endedLevel is not { completedFirstTime: true } ended) return;

        foreach (var recipe in _repository.gameConfig.cookBook.listData.FindAll(recipe => recipe.level == ended.level))
            _dialogManager.createWindow(QuenbyDialogList.NEW_RECIPE_DIALOG, new NewRecipeWindowParams(recipe));
    }

    /// <summary>The player has come to the end of the road: he is told so when everything else has been shown.</summary>
    public virtual void scheduleComingSoon() => _comingSoonScheduled = true;

    public virtual void checkComingSoon()
    {
        if (!_comingSoonScheduled) return;

        _comingSoonScheduled = false;
        _dialogManager.createWindow(DialogList.COMING_SOON);
    }

    /// <summary>Once in a run, the player is told what the chest of a bonus location holds.</summary>
    public virtual void checkChestPresentDialog()
    {
        if (_presentDialogShowed || !location.isBonus || _repository.user.isCompleteEndLevelOnLocation(location.location)) return;

        _presentDialogShowed = true;
        openChestPresentDialog(Location.BONUS_CHEST);
    }

    public override void showMailDialog()
    {
        if (_windowCount != 0 || MailManager.getInstance() is not { needOpenDialog: true, showed: false }) return;

        _windowCount++;
        _dialogManager.createWindow(QuenbyDialogList.MAP_MENU_DIALOG, new MapMenuDialogParams(MAIL));
    }

    public override void showBonusLocOpenDialog()
    {
        if (_starsFromLevelLayer.bonusLocationOpened())
            _dialogManager.createWindow(DialogList.BONUS_LOC_OPEN_DIALOG, new BonusLocationOpenDialogParams(location));
    }

    /// <summary>After a level that was just won, the story is that of its own location.</summary>
    public override int storyLineLocation() =>
        _levelResult is { result: LevelResultDO.WIN_RESULT, endedLevel: { completedFirstTime: true } ended }
            ? LocationManager.getLocationFromLevel(ended.level)!.location
            : base.storyLineLocation();

    // Places among the players

    /// <summary>Every reward has a dialog. Of the places that the player has won back, only the best one is told.</summary>
    public virtual void checkLeaderboardReward()
    {
        var ranking = LeaderboardTopHelper.getInstance();
        if (!ApiConnector.getInstance().online || _repository.user.leaderboardQuest is not { } quest || ranking.rewardShown) return;

        List<LeaderboardRewardDialogParams> rewards = [], comebacks = [];
        foreach (var task in quest.tasks)
        {
            if (task is { completed: true, rewarded: false }) rewards.Add(new LeaderboardRewardDialogParams(task, true, false));
            else checkComebackLeader(task, false, comebacks);
        }
        foreach (var task in quest.tasks) checkComebackLeader(task, true, comebacks);

        var best = rewards.Concat(comebacks.Where(static place => !place.friends)).MinBy(static place => place.data.need);
        rewards.ForEach(show);
        if (best is { reward: false }) show(best);
        if (comebacks.Where(static place => place.friends).MinBy(static place => place.data.need) is { } amongFriends) show(amongFriends);
        ranking.rewardShown = true;

        void show(LeaderboardRewardDialogParams place) => _dialogManager.createWindow(QuenbyDialogList.LEADERBOARD_REWARD_DIALOG, place);
    }

    /// <summary>Adds the place of a task if the player has just climbed past it.</summary>
    public virtual void checkComebackLeader(LeaderBoardTaskData task, bool friends, List<LeaderboardRewardDialogParams> list)
    {
        TopHelperBase ranking = friends ? GameTopHelper.getInstance() : LeaderboardTopHelper.getInstance();
        var gained = ranking.positionChanges;
        if (gained > 0 && ranking.userInfo is { position: var place } && place <= task.need && task.need < place + gained)
            list.Add(new LeaderboardRewardDialogParams(task, false, friends));
    }
}
