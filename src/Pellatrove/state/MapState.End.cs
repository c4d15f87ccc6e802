using com.morvane.pellatrove.analytics;
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.scenarios;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.social;
using pellatrove.tutorial;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.state;

/// <remarks>This part leads on: to the next level, or from a location that is done to the next one. It also tells the story.</remarks>
public partial class MapState
{
    protected bool _showedLocationCompleteDialog;

    // Hooks
    public virtual void locationCompleteDialogCloseCallback() { }
    public virtual void completeFirstLocationCallback() { }
    public virtual void hideRedundantGraphicBeforeNextLocationTransitions() { }

    /// <summary>Ends the show.</summary>
    public virtual void triggerScript(Action callback)
    {
        if (_mayChangeGame && _windowCount <= 0)
        {
            openCounted(DialogList.GAME_CHANGE_DIALOG);
            callback();
            return;
        }
        var here = location;
        var level = lastLevel;
        Cc.logch(LOG, "last level:", level);
        var isEnd = false;
        if (checkCompleteLocation(here.levelEnd)) completeLocation(here, callback);
        else
        {
            if (here.levelBegin <= level && level <= here.levelEnd) isEnd = !leadOn(here, level);
            callback();
        }
        _levelResult.clean();
        forgetWin();
        if (!isEnd) _ed.dispatchEvent(new TutorialEvent(TutorialEvent.MAP_TRIGER_SCRIPT));
    }

    /// <summary>The player has seen what his last win brings when no dialog of it is left.</summary>
    void forgetWin()
    {
        if (!hasResult && _dialogManager.currentWindow() == null && _dialogManager.queueWindowsCount == 0) LocalWin.unseen = 0;
    }

    /// <summary>Whether the player has just won this level for the first time.</summary>
    public virtual bool checkCompleteLocation(int levelEnd) =>
        _levelResult is { result: LevelResultDO.WIN_RESULT, endedLevel: { completedFirstTime: true } ended } && ended.level == levelEnd;

    /// <summary>A location counts as finished when the player first stands on the next one.</summary>
    public virtual void openLocationCompleteDialogIfNeed()
    {
        var here = location;
        var isDue = here.levelBegin <= lastLevel && lastLevel <= here.levelEnd && checkCompleteLocation(here.levelBegin - 1);
        Cc.logch(LOG, "openLocationCompleteDialogIfNeed", isDue);
        if (!isDue || _showedLocationCompleteDialog) return;

        _location.openLocationCompleteDialog(here.location - 1, locationCompleteDialogCallback);
        _showedLocationCompleteDialog = true;
    }

    public virtual void locationCompleteDialogCallback()
    {
        if (location.location == 2) completeFirstLocationCallback();
    }

    public virtual void fireworkPlay(Action callback, bool bonusLocation) =>
        _location.playFinishLocationAnimation(callback, bonusLocation);

    /// <summary>From a bonus location back to the one to which it belongs.</summary>
    public virtual void goToParentLocation() => dispatchEvent(new StateEvent(
        StateEvent.REQUEST_STATE, MAP_STATE, new GameStateData { location = LocationManager.getLocationById(location.parentLocation) }));

    // The story

    /// <summary>Tells what happens after the level that was won, or before the one that comes.</summary>
    public virtual void checkScenarioDialog()
    {
        var stories = _repository.gameConfig.storyTexts;
        if (!_repository.user.showStoryline || stories.getStoryLine(storyLineLocation()) is not { Count: > 0 } story) return;

        var (level, scene) = dueScene(stories);
        if (scene == null) return;

        _windowCount++;
        showScenarioDialog(level, story, scene);
    }

    public virtual int storyLineLocation() => location.location;

    /// <param name="storylineItem">None for all that the player has already seen.</param>
    public virtual void showScenarioDialog(int level, List<StorylineItem> items, StorylineItem? storylineItem) =>
        _dialogManager.createWindow(DialogList.STORYLINE_DIALOG, new StorylineWindowParams(items, level, storylineItem, null));

    (int level, StorylineItem? scene) dueScene(ScenarioProcessor stories)
    {
        var isLastLocation = location.location == _repository.user.findLastOpenedLocation();
        if (_levelResult is { result: LevelResultDO.WIN_RESULT, endedLevel: { completedFirstTime: true } ended })
        {
            if (stories.getLevelCompleteScenario(ended.level) is { } scene) return (ended.level, scene);

            return isLastLocation && _levelResult.openedLevel is { } opened
                ? (opened.level, stories.getLevelSelectScenario(opened.level))
                : default;
        }
        var level = _repository.user.findLastLevel();
        return isLastLocation && !hasResult && level == location.levelBegin && findLevel(level) is { attempts: 0 }
            ? (level, stories.getLevelSelectScenario(level))
            : default;
    }

    /// <summary>The level to which the player has come.</summary>
    int lastLevel => location.isBonus
        ? _repository.user.findLastLevelOnLocation(location.location)
        : _repository.user.findLastLevel();

    /// <summary>The map stays locked until the dialog has led away from it.</summary>
    void completeLocation(LocationData here, Action callback)
    {
        fireworkPlay(() =>
        {
            if (here.isBonus) goToParentLocation();
            else locationCompleteDialogCloseCallback();
            callback();
        }, here.isBonus);
        if (here.isBonus) return;

        Analytics.trackDesign(CategoryLevels.LOCATION_OPEN, here.location + 1, Analytics.areaLocation(here.location + 1));
    }

    /// <returns>False at the end of the last location: there is no next level.</returns>
    bool leadOn(LocationData here, int level)
    {
        openLocationCompleteDialogIfNeed();
        showSaleBeforeFirstAttempt(level);
        var isDone = level == here.levelEnd && _repository.user.isCompleteConcreteLevel(level);
        if (isDone && (here.isBonus || here == LocationManager.getLastExistingLocation())) return here.isBonus;

        delayOpenDialog(openGameStartDialog, [level]);
        return true;
    }

    void showSaleBeforeFirstAttempt(int level)
    {
        var offer = _repository.user.billingAction;
        if (_windowCount < 1 && level == BillingAction.MANY_STATE_ACTION_AVAILABLE_FROM_LEVEL
            && SocialApi.getInstance().isBillingReady() && findLevel(level) is not { attempts: > 0 }
            && CategoryLevels.attemptsBySession >= 1 && offer is { available: true, isManyStateAction: true })
            openCounted(offer.windowName, top: true);
    }
}
