using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.quorlin.location;
using pellatrove.sound;
using pellatrove.tutorial.steps;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;

namespace pellatrove.state;

/// <remarks>This part opens what the player taps, and the next level when he taps nothing for a while.</remarks>
public partial class MapState
{
    /// <summary>Seconds without a touch.</summary>
    public const float DELAY_SHOW_START_DIALOG = 3;

    const string EVENT = "event";

    /// <summary>The level that opens by itself; none when none does.</summary>
    protected int[]? _delayOpenParams;

    public virtual void onMouseClickQuorlin(Event @event)
    {
        if (@event.target is not DisplayObject target) return;

        var touches = (TouchEvent)@event;
        if (touches.getTouch(target, TouchPhase.ENDED) != null && !_locationsContainer.scrollController.moved)
        {
            if (string.IsNullOrEmpty(target.name)) return;

            Cc.logch(_debugChannelName, "mouse click", target.name);
            processLocationClick(target);
        }
        restartStartDialogDelay(touches.getTouch(target));
    }

    /// <summary>The name says what it is.</summary>
    public virtual void processLocationClick(DisplayObject target)
    {
        var name = target.name;
        if (name.StartsWith(EVENT, StringComparison.Ordinal))
            openRewardEventDialog(target, LevelName.numberOf(name.Replace(EVENT + "_", null)));
        else if (name.StartsWith(LevelName.PREFIX, StringComparison.Ordinal)) openLevel(target, LevelName.numberOf(name));

        if (name is Location.BONUS_CHEST or Location.CHEST_CONTAINER
            || name.StartsWith(LocationUI.BONUS_CHARACTER_AREA_PREFIX, StringComparison.Ordinal)) openChestPresentDialog(name);
    }

    public virtual void openLevel(DisplayObject target, int lvl)
    {
        if (target is not LocationRoadPoint point) return;

        if (point.isLocked)
        {
            Analytics.trackDesign(CategoryInterface.PROGRESS_MAP_LOCKED, 1, Analytics.areaLevel(lvl));
            return;
        }
        openGameStartDialog([lvl]);
        playClickSound();
    }

    public virtual void openRewardEventDialog(DisplayObject target, int lvl)
    {
        var chests = _repository.user.chests;
        if (chests.getRewardForLevel(lvl) is { } reward)
        {
            reward.isChest = true;
            _dialogManager.createWindow(chests.eventWindowName, new EventWindowParams(reward));
        }
        openLevel(target, lvl);
    }

    public virtual void openChestPresentDialog(string targetName)
    {
        _soundManager.playSound(Sounds.BONUS_CHEST_CLOSE);
        var dialog = targetName == Location.CHEST_CONTAINER ? DialogList.BONUS_1000_PRESENT_DIALOG : DialogList.BONUS_PRESENT_DIALOG;

        // Not every game has something to say about each chest.
        if (_dialogManager.hasWindow(dialog)) _dialogManager.createWindow(dialog);
    }

    /// <summary>Tells what has happened at a location so far.</summary>
    public virtual void showStroryOnClick(LocationData location)
    {
        if (_repository.gameConfig.storyTexts.getStoryLine(location.location) is not { Count: > 0 } story) return;

        CategoryInterface.buttonClickState("Cat:" + Analytics.areaLocation(location.location));
        showScenarioDialog(_repository.user.findLastLevelOnLocation(location.location), story, null);
    }

    public virtual void playClickSound() => _soundManager.playSound(Sounds.CLICK);

    // The dialog before a level

    /// <param name="params">The level.</param>
    public virtual void openGameStartDialog(int[] @params)
    {
        removeStartDialogDelay();
        if (TutorialMapDialogConstructor.tutorialStarted) return;

        if (!canPlay)
        {
            unlockCliks();
            _dialogManager.createWindow(DialogList.SHOP_LIFE);
            return;
        }
        _level = @params[0];
        _repository.selectedLevel = LevelName.of(_level);
        _repository.location = location;
        lockClicks();
        loadRequirements();
    }

    bool canPlay => _repository.user.lives is { lives: > 0 } or { hasUnlimitedLife: true };

    public virtual void loadRequirements()
    {
        if (!active) return;

        if (_levelsManager.hasLevel(_level)) setLevelRequirements();
        unlockCliks();
    }

    /// <summary>Opens the dialog before a level. One that can't be played keeps only itself from being opened.</summary>
    public virtual void setLevelRequirements()
    {
        try
        {
            LevelCheck.require($"level {_level}", _levelsManager.getLevelDataSources(_level), _injector.Get<IContext>());
        }
        catch (LevelFileException fault)
        {
            Cc.error(fault.Message);
            _dialogManager.createWindow(DialogList.ALERT_DIALOG, new AlertDialogParams
            {
                title = T.text("error_title"),
                message = T.text("error_level"),
                textOk = T.text("common_btnOk"),
            });
            return;
        }
        var requirements = _levelsManager.getLevelRequirements(_level);
        var boss = requirements.Select(static goal => goal.getType())
            .FirstOrDefault(static type => type is RequirementTypes.BOSS_FIGHT or RequirementTypes.BOSS_AI);
        _dialogManager.createWindow(
            getStartDialogName(boss != null, _levelsManager.getIsHardLevel(_level)),
            new LevelStartWindowParams(
                this, _level, startSelectedLevel, _levelsManager.getLevelStartBoosters(_level), requirements, boss));
    }

    public virtual string getStartDialogName(bool isBossFight, bool hardLevel) =>
        isBossFight ? DialogList.GAME_START_BOSS : hardLevel ? DialogList.GAME_START_HARD : DialogList.GAME_START;

    public virtual void startSelectedLevel()
    {
        lockClicks();
        dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, LEVEL_STATE));
    }

    // The level that opens by itself

    /// <param name="func">Has no effect: it is always the dialog before a level.</param>
    public virtual void delayOpenDialog(Action<int[]> func, int[] @params) => addStartDialogDelay(@params);

    public virtual void addStartDialogDelay(int[] @params)
    {
        _delayOpenParams = @params;
        Delayed.call1(DELAY_SHOW_START_DIALOG, openByItself, @params);
    }

    /// <summary>Whoever has no life, but is in a dialog, may get one there, as in the shop or with a letter.</summary>
    protected void openByItself(int[] @params)
    {
        if (canPlay || _dialogManager.currentWindow() == null) openGameStartDialog(@params);
        else addStartDialogDelay(@params);
    }

    /// <summary>A player who touches the map wants to look at it.</summary>
    public virtual void restartStartDialogDelay(Touch? touch)
    {
        if (touch == null || touch.phase == TouchPhase.HOVER || _delayOpenParams is not { } level) return;

        removeStartDialogDelay();
        addStartDialogDelay(level);
    }

    public virtual void removeStartDialogDelay()
    {
        _delayOpenParams = null;
        Delayed.killCallsTo1(openByItself);
    }
}
