using injection;
using pellatrove.booster;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.requirements;
using pellatrove.graphics;
using vantex.events;

namespace pellatrove.game.commands;

/// <summary>Whoever gets more moves gets paint, too, when none of his own is left; otherwise the board opens at once.</summary>
public class CreateColorCellsCommand : ICommand
{
    public const int COUNT_ADD_BY_MOVES = 10;

    /// <summary>Seconds until the paint comes.</summary>
    const float PREPARATION = 1;

    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _counter;
    [Injected] protected BossAIController _bossAI;
    [Injected] protected BossAIBonusController _bossAIBonus;
    [Injected] protected LevelCompleteController _LCController;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected BoosterController _boosterController;

    public virtual void execute()
    {
        _field.resetScoreCombo();
        var isWanted = (existColorReq(_bossAI.userReq) || existColorReq(_LCController.requirements))
            && _counter.getValue(CellColor.LIGHT.nameColor) == 0;
        if (!isWanted || _bossAIBonus.createCombination(CellColor.LIGHT, COUNT_ADD_BY_MOVES) is not { } painting)
        {
            _ed.dispatchEvent(new Event(GameEvent.CYCLE_END));
            return;
        }
        _bossAI.resetBonuses();
        _bossAI.markExecuted();
        _boosterController.disableActivateIteartion();
        resetChecker();
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.PREPARE_SPAWN_BONUS));
        Delayed.call1(PREPARATION, spawnCallback, painting);
    }

    /// <summary>Paint that was there before may be gone: all goals are judged anew.</summary>
    public virtual void resetChecker()
    {
        var (goals, counter) = _bossAI.isBossLevel
            ? (_bossAI.boss?.bossSettings?.requirements ?? [], _bossAI.bossCounter!)
            : (_LCController.requirements, _counter);
        foreach (var goal in goals) _LCController.resetChecker(counter, goal);
    }

    public virtual void spawnCallback(Combination combination)
    {
        _boosterController.enableActivateIteartion();
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.SPAWN_BONUS));
        _ed.dispatchEvent(new GameEvent(GameEvent.EXPLODE_COMBINATIONS, new List<Combination> { combination }));
    }

    public virtual bool existColorReq(List<LevelRequirement> requirements) =>
        LevelCompleteController.findRequirementByType(requirements, RequirementTypes.CELL_COLOR) != null;
}
