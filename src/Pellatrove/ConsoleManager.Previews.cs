/*
 * Opens dialogs, story scenes and tutorial steps on demand, filled from the player's account, the
 * current map or level, or made-up figures. The constructor runs addPreviews, which ties command
 * names to handlers. A handler first checks what its dialog depends on, such as the right screen
 * through on, or a login, and warns in the console when that is missing. Dialogs then go through
 * open, which has _dialogManager create the window. By contrast, tutorialLeaderboard dispatches an
 * event and grannyState asks _stateManager for another state.
 */
using dorrel.console;
using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.location;
using pellatrove.social;
using pellatrove.state;
using pellatrove.tutorial;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pellatrove.windows.mapMenuDialog;

namespace pellatrove;

// Dialogs and screens that players seldom see.
public partial class ConsoleManager
{
    /// <summary>
    /// Made-up figures: showBestResult passes 1000 and 1001, two scores one point apart, and
    /// showAccSyncDialog gives level 123 to its copy of the player.
    /// </summary>
    const int FRIENDS_SCORES = 1000, FRIENDS_LEVEL = 123;

    /// <summary>
    /// Ids of shop items, not of dialogs: showWelcomeBack looks each one up and opens the dialogs
    /// in this order.
    /// </summary>
    static readonly string[] WELCOMES =
        ["email_special_offer_1_free_lives", "email_special_offer_2_payed", "email_special_offer_2_whale", "email_special_offer_2_not_payed"];

    /// <summary>
    /// Runs inside the constructor, when the injected fields are not yet set. The lambdas read
    /// _dialogManager and the booster lists only when a command is typed; passing
    /// _dialogManager.closeAll without a lambda would read the field too early.
    /// </summary>
    void addPreviews()
    {
        addCommands(["showBestResult", "sbr"], showBestResult);
        addCommands(["showInstallMob", "sim"], _ => open(DialogList.INSTALL_MOB_DIALOG));
        addCommands(["showWelcomeBack", "swb"], showWelcomeBack);
        addCommands(["showLocationComplete", "slc"], showLocationCompleteDialog);
        addCommands(["showLocationReward", "slr"], showLocationRewardDialog);
        addCommands(["showLeaderbordReward", "sleadr"], showLeaderbordEevard);
        addCommands(["showMailboxReward", "smr"], showMailboxReward);
        addCommands(["showBoosterUnlock"], _ => showBoosterUnlock(BoosterController.BOOSTERS_FIELD_LIST));
        addCommands(["showStartBoosterUnlock"], _ => showBoosterUnlock(BoosterController.START_BOOSTERS_LIST));
        addCommands(["showInvite"], _ => open(DialogList.FRIENDS_INVITE_DIALOG));
        addCommands(["rate"], _ => open(DialogList.APP_RATE_DIALOG));
        addCommands(["newPlayerPromo"], _ => open(DialogList.NEW_PAYER_PROMOTION_DIALOG));
        addCommands(["gamechange"], _ => open(DialogList.GAME_CHANGE_DIALOG));
        addCommands(["showComingSoon"], _ => open(DialogList.COMING_SOON));
        addCommands(["showBonusOpen"], showBonusOpen);
        addCommands(["showNoStars"], showNoStars);
        addCommands(["sync"], showAccSyncDialog);
        addCommands(["showStory"], showStory);
        addCommands(["grannyState"], grannyState);
        addCommands(["universalAction"], universalAction);
        addCommands(["tutorialLeaderboard", "tL"], tutorialLeaderboard);
        addCommands(["closeAllDialogs"], _ => _dialogManager.closeAll());
    }

    public virtual void showBestResult(string args)
    {
        // on has already told the developer when it gives null, so neither this command nor the
        // map commands need an else branch.
        if (on<LevelState>() is { } level)
            open(DialogList.BEST_RESULT_DIALOG, new BestResultWindowParams(level, social.adminSocialProfile, FRIENDS_SCORES, FRIENDS_SCORES + 1));
    }

    public virtual void showWelcomeBack(string args)
    {
        if (_repository.isMobile)
        {
            Cc.log("Welcomeback not avaliable on mobile");
            return;
        }
        // An item that the shop lacks costs only its own dialog: the loop warns and goes on with
        // the next id.
        foreach (var name in WELCOMES)
            if (_repository.billingItemManager.getItemById(name) is { } item)
                open(DialogList.WELCOME_BACK_DIALOG, new WelcomeBackWindowParams(new FakeBillingAction(item)));
            else
                Cc.warn($"The shop has no item \"{name}\"");
    }

    public virtual void showLocationCompleteDialog(string args)
    {
        // Hands over the close callback of the running map, whereas showLocationRewardDialog
        // passes null in that place.
        if (on<MapState>() is { } map)
            open(DialogList.LOCATION_COMPLETE, new LocationCompleteParams(map.location.location, map.locationCompleteDialogCloseCallback));
    }

    public virtual void showLocationRewardDialog(string args)
    {
        if (on<MapState>() is { } map)
            open(DialogList.BONUS_LOC_COMPLETE_DIALOG, new BonusLocationCompleteParams(map.location.location, null));
    }

    public virtual void showLeaderbordEevard(string args)
    {
        // The list pattern takes the first task. It fails alike for no quest, no list of tasks and
        // an empty list, so one warning covers all three.
        if (_repository.user.leaderboardQuest?.tasks is [var task, ..])
            open("LEADERBOARD_REWARD_DIALOG", new LeaderboardRewardDialogParams(task, true, false));
        else
            Cc.warn("You have no quest of the leaderboard");
    }

    public virtual void showMailboxReward(string args)
    {
        if (on<MapState>() is not { } map) return;

        // The filter keeps only locations whose mailBox exists and has rewards, which is why
        // mailBox! cannot be null in the loop. Three such locations lead to three dialogs; with
        // none, the loop has nothing to do after the warning.
        var full = map.locations.FindAll(static location => location.mailBox is { hasRewards: true });
        if (full.Count == 0) Cc.warn("No letter box here has a reward");
        foreach (var location in full)
            open(DialogList.MAILBOX_DIALOG, new MailBoxDialogParams(location.mailBox!, location.location, true));
    }

    public virtual void showBoosterUnlock(List<string> boosters)
    {
        // Asks for one dialog per booster, each with the number of that booster that the player
        // has now.
        foreach (var booster in boosters)
            open(DialogList.BOOST_UNLOCK_DIALOG, new BoosterUnlockWindowParams(booster, _repository.user.boosters.getCount(booster)));
    }

    public virtual void showBonusOpen(string args)
    {
        // Passes the location object itself, where the two completion dialogs take
        // map.location.location.
        if (on<MapState>() is { } map) open(DialogList.BONUS_LOC_OPEN_DIALOG, new BonusLocationOpenDialogParams(map.location));
    }

    /// <summary>
    /// Works on any screen, because the figures are fixed: 5 stars of 10 needed, for bonus location
    /// 2. The callback only logs the location that it is given.
    /// </summary>
    public virtual void showNoStars(string args) => open(
        DialogList.NO_STARS_DIALOG,
        new NoStarsWindowParams(curStars: 5, needStars: 10, bonusLocation: 2, static location => Cc.log($"NO_STARS_DIALOG Callback {location}")), top: true);

    /// <param name="args">With any word but "0" the dialog warns the player.</param>
    public virtual void showAccSyncDialog(string args)
    {
        if (_repository.socialUser is not { } player)
        {
            Cc.warn("You are not logged in");
            return;
        }
        // A new SocialUser is built from the player's own id, names and photo, so the changed
        // level stays out of the repository's object. "sync" and "sync 0" set isWarning to false,
        // "sync 1" sets it to true.
        open(DialogList.ACCOUNT_SYNC_DIALOG, new AccountSyncDialogParams
        {
            user = new SocialUser(player.userId, player.firstName, player.lastName, player.photo) { level = FRIENDS_LEVEL },
            isWarning = args is not ("" or "0"),
        }, top: true);
    }

    /// <param name="args">A level and a location; without them, where the player is.</param>
    public virtual void showStory(string args)
    {
        // number takes the leading integer, so "45 3" as a whole gives level 45, and its second
        // word gives location 3. With "45" alone the location comes from the player's last level,
        // not from level 45.
        var level = args == "" ? _repository.user.findLastLevel() : number(args);
        var location = word(args, 1) is { } given ? number(given)
            : LocationManager.getLocationFromLevel(_repository.user.findLastLevel())!.location;
        var story = _repository.gameConfig.storyTexts;
        // The scene decides whether the dialog opens. A location without a story line does not
        // stop it: an empty list is passed instead.
        if (story.getLevelSelectScenario(level) is { } scene)
            open(DialogList.STORYLINE_DIALOG, new StorylineWindowParams(story.getStoryLine(location) ?? [], level, scene, null));
        else
            Cc.warn($"No story begins with level {level}");
    }

    /// <summary>The offer that the player has now.</summary>
    public virtual void universalAction(string args)
    {
        // One pattern turns away both a missing offer and one that is not available, so offer is
        // set in the lines after it.
        if (_repository.user.billingAction is not { available: true } offer)
        {
            Cc.warn("You have no offer");
            return;
        }
        Cc.log("UniversalAction dialog: " + offer.windowName);
        open(offer.windowName, top: true);
    }

    public virtual void tutorialLeaderboard(string args)
    {
        // The check comes first, so that without an enabled leaderboard lesson (enable above 0)
        // the tutorial is not started and no event goes out.
        if (!_repository.gameConfig.tutorialConfig.listData.Exists(
            static lesson => lesson.enable > 0 && lesson.stepData.tutorialType == TutorialStepData.TYPE_LEADERBOARD))
        {
            Cc.warn("No lesson leads to the leaderboard");
            return;
        }
        _tutorialManager.start();
        _ed.dispatchEvent(new TutorialEvent(TutorialEvent.MAP_TRIGER_SCRIPT, new TutorialEventData(immidiately: true)));
    }

    /// <param name="args">Location, level and group.</param>
    public virtual void grannyState(string args) => _stateManager.manualStateRequest("granny_state", new GameStateData
    {
        speakData = _repository.getSpeakData(number(word(args, 1)), number(args), number(word(args, 2))),
    });

    /// <summary>
    /// Turns away a dialog name that the manager does not have before createWindow is called, so
    /// the handlers need no such check of their own.
    /// </summary>
    void open(string dialog, DialogWindowParams? parameters = null, bool top = false)
    {
        if (!_dialogManager.hasWindow(dialog))
        {
            Cc.warn($"This game has no {dialog}");
            return;
        }
        // The window may be closed again by the time createWindow returns, and the developer would
        // see nothing. The warning needs a current window that is closed and whose queue node
        // bears this dialog's name, so a closed window of another dialog does not set it off.
        _dialogManager.createWindow(dialog, parameters, top);
        // Some close at once.
        if (_dialogManager.currentWindow() is { closed: true } closed && closed.queueNode?.windowName == dialog)
            Cc.warn($"{dialog} has nothing to offer now");
    }
}
