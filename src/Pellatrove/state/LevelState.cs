using System;
using System.Collections.Generic;
using injection;
using pellatrove.configurations;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.ui.field.interfaces;
using vantex.events;

namespace pellatrove.state;

/// <summary>The screen on which a level is played.</summary>
[NotBuiltYet]
public class LevelState : GameState
{
    public const string STATE_NAME = LEVEL_STATE;

    /// <summary>Below this level the next one opens without the map between.</summary>
    public const int OPEN_NEXT_MAX_LEVEL = 7;

    public override string stateName => STATE_NAME;

    /// <summary>Serves what belongs to the level.</summary>
    public virtual IInjector injector { get; set; }

    public virtual DataSources dataSources { get; } = new();
    public virtual UserLevel? currentUserLevel => null;

    /// <summary>The number of the level.</summary>
    public virtual int getLevel() => 0;

    public virtual LevelCounter getCounter() => throw new NotImplementedException();
    public virtual FieldWrapper getGameField() => throw new NotImplementedException();
    public virtual IGameFieldUI getUI() => throw new NotImplementedException();

    public virtual List<string> getListToLoad(DataSources ds) => throw new NotImplementedException();
    public virtual int secondsFromStart() => 0;
    public virtual void dispatchEvents() => throw new NotImplementedException();
    public virtual void previewLevel() => throw new NotImplementedException();
    public virtual void initBack() => throw new NotImplementedException();
    public virtual void playMusicAtTheBeginningState() => throw new NotImplementedException();
    public virtual void setLevel(string levelName) => throw new NotImplementedException();
    public virtual void onLevelsLibComplete(Event? e) => throw new NotImplementedException();
    public virtual void onLevelBeginNetworkErrorRetry(MethodQueueNode methodQueueNode) => throw new NotImplementedException();
    public virtual void onLevelBeginNetworkErrorCancel(MethodQueueNode? methodQueueNode) => throw new NotImplementedException();
    public virtual void levelBeginResponse(ValueMap data) => throw new NotImplementedException();
    public virtual void onLevelLoaded() => throw new NotImplementedException();
    public virtual void mapOtherGameConfigCommands() => throw new NotImplementedException();
    public virtual void initField() => throw new NotImplementedException();
    public virtual void initLevelDependedUI() => throw new NotImplementedException();
    public virtual FieldBuilderDO prepareBuilderDO(UserLevel? pUserLevel) => throw new NotImplementedException();
    public virtual void createFacade(GameField field, IInjector pInjector) => throw new NotImplementedException();
    public virtual void createLoseWindow(int loseStatus) => throw new NotImplementedException();
    public virtual void clearGameField() => throw new NotImplementedException();
    public virtual void updateRequirements(List<LevelRequirement> requirements, LevelCounter counter) => throw new NotImplementedException();
    public virtual void openPauseWindow() => throw new NotImplementedException();
    public virtual void resume() { }
    public virtual void pause() { }
    public virtual void onLevelComplete(Event @event) => throw new NotImplementedException();
    public virtual void onScoresChange(Event @event) => throw new NotImplementedException();
    public virtual void onPlayerMoveEnd(Event @event) => throw new NotImplementedException();
    public virtual void onBonusCleanCycleEnd(Event @event) => throw new NotImplementedException();
    public virtual void onExplosion(Event @event) => throw new NotImplementedException();
    public virtual void onLevelFail(Event ev) => throw new NotImplementedException();
    public virtual void onCloseClick(Event @event) => throw new NotImplementedException();
    public virtual void onShuffle(Event @event) => throw new NotImplementedException();

    /// <summary>Leaves the level: for the next one, a scene of the story, or the map.</summary>
    public virtual void finishState() => throw new NotImplementedException();

    public virtual void checkScenario() => throw new NotImplementedException();
    public virtual void openNextLevel() => throw new NotImplementedException();
    public virtual bool needOpenNextLevel() => throw new NotImplementedException();

    /// <summary>Begins the level again on another board.</summary>
    public virtual void replayState() => throw new NotImplementedException();

    public virtual void tutorialFinish() { }
    public virtual string getStartDialogName() => "GameStartTemplate";
    public virtual string getWinDialogName() => "GameWinTemplate";

    /// <summary>The dialog after a lost level, which hard levels and fights have of their own.</summary>
    public virtual string getLifeLoseDialogName() => "RetryDialog";

    /// <summary>The level can't be lost any more.</summary>
    public virtual void disableGameLoose() => throw new NotImplementedException();
}
