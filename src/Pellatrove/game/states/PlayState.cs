using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.generators;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.graphics;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.game.states;

/// <summary>The player plays. Whenever the board has come to rest, it decides whether the move and the level are over.</summary>
public class PlayState : IFieldWrapperState
{
    public const string NAME = "playState";

    const int SEEDS = 1000;

    [Injected] protected FieldFlow _flow;
    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _levelCounter;
    [Injected] protected IScoreLayer _scores;
    [Injected] protected CombinationsCleanController _combinationsCleanController;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected CycleEndController _cycleEndController;
    [Injected] protected HintsManager _hintsManager;
    [Injected] protected RandomGenerator _random;

    public virtual string name => NAME;

    public virtual void start()
    {
        seedHints();
        _combinationsCleanController.start();
        _ed.addEventListener(GameEvent.EXPLOSIONS_COMPLETE, explosionsFinished);
        _ed.addEventListener(GameEvent.CYCLE_END, cycleEnded);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
    }

    public virtual void stop()
    {
        _combinationsCleanController.stop();
        _ed.removeEventListener(GameEvent.EXPLOSIONS_COMPLETE, explosionsFinished);
        _ed.removeEventListener(GameEvent.CYCLE_END, cycleEnded);
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
    }

    public virtual void explosionsFinished(Event @event) => doFinishExplosions();

    /// <summary>The board rests. The move is over unless a rule still has something to do.</summary>
    public virtual void doFinishExplosions()
    {
        var status = _field.isLevelEnd();
        _field.resetCheckers();
        if (_cycleEndController.processCycleEndMechanics(status)) return;

        _field.endMove();
        status = _field.isLevelEnd();
        switch (status)
        {
            case GameField.LEVEL_STATUS_PLAY:
                _ed.dispatchEvent(new Event(GameEvent.CYCLE_END));
                break;
            case GameField.LEVEL_STATUS_WON:
                _flow.setState(BonusState.NAME);
                _ed.dispatchEvent(new Event(GameEvent.CHANGE_STATE));
                break;
            default:
                // Whoever gets more moves begins the next one anew.
                _field.resetScoreCombo();
                _flow.endGame();
                break;
        }
        _ed.dispatchEvent(new GameEvent(GameEvent.MOVE_END, status));
    }

    /// <summary>Opens the board for the next move.</summary>
    public virtual void cycleEnded(Event @event)
    {
        _scores.showComplement(_field.scoresCombo);
        _field.resetScoreCombo();
        Repository.getInstance().dispatchEvent(new QuestEvent(QuestEvent.PROGRESS_FIELD, _levelCounter));
        seedHints();
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
    }

    public static void analyticEffectiveMove(bool hasCombinations, bool isUserMove)
    {
        if (!isUserMove) return;
        if (hasCombinations) CategoryLevels.moveOk++;
        else CategoryLevels.moveFail++;
    }

    /// <summary>A draw of the level's own stream: it is part of what makes the level repeat.</summary>
    void seedHints() => _hintsManager.setSeed((uint)_random.nextInt(SEEDS));
}
