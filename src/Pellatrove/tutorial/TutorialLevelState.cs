using com.morvane.pellatrove.analytics;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using pellatrove.sound;
using pellatrove.state;
using vantex.events;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.tutorial;

/// <summary>A level in which a lesson is given.</summary>
public class TutorialLevelState : LevelState
{
    public new const string STATE_NAME = TUTORIAL_LEVEL;

    /// <summary>Seconds until the lesson begins.</summary>
    const float BEFORE_LESSON = 0.06f;

    public override string stateName => STATE_NAME;

    /// <summary>It would take away what the lesson is about.</summary>
    protected override bool isEvilHand => false;

    /// <summary>The picture of the board, while there is one.</summary>
    public virtual FieldWrapper? fieldWrapper => _gameField;

    public virtual CellsLayer? getCellsLayer() => _gameField?.cells;

    public override void start()
    {
        base.start();
        _ed.dispatchEvent(new GameEvent(GameEvent.LOCK_HINTS));
        checkOpenBooster();
        CategoryTutorial.startLevelEvent(_level);
    }

    public override void show()
    {
        playMusicAtTheBeginningState();
        base.show();
    }

    /// <summary>A booster that the last level has opened is heard before the lesson begins.</summary>
    public virtual void checkOpenBooster()
    {
        var user = _repository.user;
        if (user.findLevel(_level - 1) is { completed: true } && user.findLevel(_level) is not { completed: true }
            && _repository.unlockBoosterOnCurrentLevel(_level - 1) is { } boosterName) addOpenEffect(boosterName);
        if (_gameField!.needLevelPreview) _ed.addEventListener(GameEvent.LEVEL_PREVIEW_FINISH, onFlightEnd);
        else Delayed.call0(BEFORE_LESSON, levelStarted);
    }

    public virtual void addOpenEffect(string boosterName) => _soundManager.playSound(Sounds.CLEW_APPEAR);

    /// <summary>The player has seen the whole board.</summary>
    void onFlightEnd(Event @event)
    {
        _ed.removeEventListener(GameEvent.LEVEL_PREVIEW_FINISH, onFlightEnd);
        Delayed.call0(BEFORE_LESSON, levelStarted);
    }

    public virtual void levelStarted() => dispatchEvent(new Event(TutorialEvent.TUTORIAL_LEVEL_STARTED));

    /// <summary>Lessons begin without the thief.</summary>
    public override FieldBuilderDO prepareBuilderDO(UserLevel? pUserLevel)
    {
        var source = base.prepareBuilderDO(pUserLevel);
        source.hand = false;
        return source;
    }

    public override void finishState()
    {
        _boosterController?.testBooster = null;
        base.finishState();
    }

    public override void tutorialFinish()
    {
        dispatchEvent(new Event(TutorialEvent.TUTORIAL_LEVEL_FINISHED));
        CategoryTutorial.finishLevelEvent(_level);
    }

    public override void stop()
    {
        _ed.removeEventListener(GameEvent.LEVEL_PREVIEW_FINISH, onFlightEnd);
        Delayed.killCallsTo(levelStarted);
        dispatchEvent(new TutorialEvent(TutorialEvent.TUTORIAL_LEVEL_STOP, new TutorialEventData(level: _level)));
        base.stop();
    }
}
