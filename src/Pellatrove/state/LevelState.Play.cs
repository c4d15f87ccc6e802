using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.domain.scenarios;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.game.fuuu;
using pellatrove.graphics;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.ui;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.events;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.state;

/// <remarks>This part answers what happens on the board, and leaves the level.</remarks>
public partial class LevelState
{
    /// <summary>Seconds in which the player sees that the level is lost.</summary>
    const float DELAY_BEFORE_LOSE_WINDOW = 0.5f;

    domain.LocationData? location => LocationManager.getLocationFromLevel(_level);

    FuuuChecker fuuuChecker => injector!.Get<FuuuChecker>();

    /// <summary>The goals are reached. The board may still play itself out.</summary>
    public virtual bool isWon => _gameField?.field.isLevelEnd() == GameField.LEVEL_STATUS_WON;

    /// <summary>The opponent has reached his goals before the player.</summary>
    public bool isRivalFaster => _gameField?.field.isLevelEnd() == GameField.LEVEL_STATUS_BOSS_WIN;

    /// <summary>What the level hears of its board, from when that is shown until it goes.</summary>
    (string type, Action<Event> answer)[] boardAnswers =>
    [
        (GameEvent.MOVE_END, onPlayerMoveEnd),
        (GameEvent.BONUS_CLEAN_CYCLE_END, onBonusCleanCycleEnd),
        (GameEvent.EXPLOSION, onExplosion),
        (GameEvent.SHUFFLE_ANALITICS, onShuffle),
        (GameEvent.BOSS_DAMAGE, noteWin),
        (GameEvent.EXPLOSIONS_COMPLETE, noteWin),
        (GameEvent.COMPLETE, onLevelComplete),
        (GameEvent.FAIL, onLevelFail),
        (GameEvent.SCORES_CHANGE, onScoresChange),
    ];

    // Moves

    public virtual void onPlayerMoveEnd(Event @event)
    {
        Cc.logch(_debugChannelName, "player move ended");
        _ui!.onEndMove(_counter, _gameField!.field.actionSuccess);
    }

    public virtual void onBonusCleanCycleEnd(Event @event)
    {
        Cc.logch(_debugChannelName, "onBonusCleanCycleEnd");
        _repository.dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_FIELD, _counter));
    }

    public virtual void onExplosion(Event @event)
    {
        Cc.logch(_debugChannelName, "explosion");
        noteWin(@event);
    }

    public virtual void onShuffle(Event @event)
    {
        CategoryLevels.addShuffle();
        Analytics.trackDesign(CategoryLevels.NO_MOVES, 1, Analytics.areaLevel(_level));
    }

    public virtual void onScoresChange(Event @event)
    {
        _ui!.scoresPanel.updateCounter();
        noteWin(@event);
    }

    // Pause

    public virtual void pause() => Cc.logch(_debugChannelName, "pause state");

    public virtual void resume() => Cc.logch(_debugChannelName, "resume state");

    public virtual void onCloseClick(Event @event)
    {
        Cc.logch(_debugChannelName, "click BACK button");
        openPauseWindow();
    }

    public virtual void openPauseWindow()
    {
        if (_dialogManager.isWindowOpened(DialogList.GAME_PAUSE) || _dialogManager.isWindowOpened(getWinDialogName())
            || _dialogManager.isWindowOpened(DialogList.GAME_LOSE)) return;

        pause();
        _dialogManager.setWaitScreenVisible(true);
        _dialogManager.createWindow(DialogList.GAME_PAUSE, new GamePauseWindowParams(this, fuuuChecker));
    }

    public override bool onEscapeButtonClicked()
    {
        if (!active || _gameField is not { field.active: true }) return false;

        _dialogManager.createWindow(DialogList.SETTINGS_DIALOG_SMALL);
        return true;
    }

    // The end

    public virtual void onLevelComplete(Event @event)
    {
        Cc.logch(_debugChannelName, "level completed");
        pause();
        _dialogManager.closeWindow(DialogList.GAME_PAUSE);
        if (_dialogManager.isWindowOpened(getWinDialogName())) return;

        var scores = _counter.getValue(LevelCounter.SCORES);
        var result = new LevelWinWindowParams(
            this, starFor(scores), scores, _counter, _dataSources.requirements, _dataSources.starsData);
        _dialogManager.createWindow(getWinDialogName(), result, top: true);
    }

    /// <summary>Should the program end before the dialog, the next start reports the win: the board may have much to play out until then.</summary>
    void noteWin(Event @event)
    {
        if (!injector!.Get<LevelCompleteController>().areGoalsReached) return;

        var scores = _counter.getValue(LevelCounter.SCORES);
        // The moves that are left would have brought the first star.
        LocalWin.note(_level, scores, int.Max(StarLevel.BRONZE.value, starFor(scores).value));
    }

    public virtual void onLevelFail(Event ev)
    {
        var status = ((GameEvent)ev).data as int? ?? GameField.LEVEL_STATUS_LOST;
        Cc.logch(_debugChannelName, "level failed with status", status);
        Delayed.call1(DELAY_BEFORE_LOSE_WINDOW, createLoseWindow, status);
    }

    /// <summary>Offers more moves to a player who has run out of them. Everybody else has lost for good.</summary>
    /// <param name="loseStatus">As <see cref="GameField.isLevelEnd"/> gives it.</param>
    public virtual void createLoseWindow(int loseStatus)
    {
        // Until the next screen has loaded, this one is still there.
        if (!isCurrent) return;

        _dialogManager.closeWindow(DialogList.GAME_PAUSE);
        if (loseStatus is GameField.LEVEL_STATUS_NO_MOVES or GameField.LEVEL_STATUS_BOSS_WIN)
            _ed.dispatchEvent(new GameEvent(GameEvent.LOSE));
        else if (!_dialogManager.isWindowOpened(DialogList.GAME_LOSE))
            _dialogManager.createWindow(DialogList.GAME_LOSE, new LevelPrefailWindowParams(
                this, _counter, _dataSources.requirements, _dataSources.starsData, fuuuChecker, _builderDO!.boosters));
    }

    /// <summary>The level can't be lost any more.</summary>
    public virtual void disableGameLoose()
    {
        Delayed.killCallsTo1(createLoseWindow);
        _ed.removeEventListener(GameEvent.FAIL, onLevelFail);
    }

    StarLevel starFor(int scores) =>
        StarLevel.getStar(scores, _dataSources.starsData.gold, _dataSources.starsData.silver, _dataSources.starsData.bronze);

    // The way out

    /// <summary>Leaves the level: for the next one, a scene of the story, or the map.</summary>
    public virtual void finishState()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        if (needOpenNextLevel()) checkScenario();
        else dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, MAP_STATE, new GameStateData { location = location }));
    }

    /// <summary>The player has won the level for the first time, and at once.</summary>
    bool isFirstWin => currentUserLevel is null or { completedCnt: <= 1, loseStreak: <= 0 };

    /// <summary>Beginners go on without the map after a first win, but not when they lose or leave that level later.</summary>
    public virtual bool needOpenNextLevel()
    {
        var user = _repository.user;
        return _repository.levelResult.result == LevelResultDO.WIN_RESULT && isFirstWin && user.findLastLevel() == _level + 1
            && user.lives.lives >= 1 && _level < OPEN_NEXT_MAX_LEVEL;
    }

    /// <summary>Shows the scene of the story between this level and the next, if there is one.</summary>
    public virtual void checkScenario()
    {
        var story = _repository.gameConfig?.storyTexts;
        if (story == null || !_repository.user.showStoryline || !isFirstWin
            || story.getStoryLine(location!.location) is not { Count: > 0 } scenes)
        {
            openNextLevel();
            return;
        }
        var (level, scene) = findScene(story);
        if (scene == null || !_dialogManager.hasWindow(DialogList.STORYLINE_DIALOG)) openNextLevel();
        else
            _dialogManager.createWindow(
                DialogList.STORYLINE_DIALOG, new StorylineWindowParams(scenes, level, scene, openNextLevel));
    }

    (int level, StorylineItem? scene) findScene(ScenarioProcessor story)
    {
        if (story.getLevelCompleteScenario(_level) is { } scene) return (_level, scene);

        var next = _repository.user.findLastLevel();
        return (next, story.getLevelSelectScenario(next));
    }

    public virtual void openNextLevel()
    {
        LocalWin.unseen = 0;
        _repository.selectedLevel = LevelName.of(_level + 1);
        dispatchEvent(new StateEvent(StateEvent.REQUEST_STATE, LEVEL_STATE));
    }

    /// <summary>Begins the level again on another board.</summary>
    public virtual void replayState() =>
        dispatchEvent(new StateEvent(StateEvent.REQUEST_RELOAD_STATE, stateName, new GameStateData { reload = true }));

    /// <summary>For lessons.</summary>
    public virtual void tutorialFinish() { }

    public override void stop()
    {
        base.stop();
        pause();
        Delayed.killCallsTo1(createLoseWindow);
        _repository.removeEventListener(UIEvents.CLOSE_LEVEL, onCloseClick);
        _ed?.removeEventListener(GameEvent.CURRENT_TOP_UPDATED, bestResultHelperInitHandler);
        _ui?.clearContainer();
        _ui?.dispose();
        _ui = null;
        clearGameField();
        _gameConfig?.dispose();
        _gameConfig = null;
    }

    public virtual void clearGameField()
    {
        // This gives the board back to the player: what then begins must end with the board.
        _boosterController?.useCancel();
        if (_gameField != null)
        {
            _gameField.stop();
            _gameField.removeFromParent(true);
            _gameField = null;
        }
        _boosterController = null;
    }
}
