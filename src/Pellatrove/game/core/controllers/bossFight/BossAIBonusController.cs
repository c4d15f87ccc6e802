/*
 * Checks at the end of a cycle whether the player has earned the blast, and hands it on as an
 * explosion result. The count of moves and the flags are kept by BossAIController; this class
 * reads them, builds the combination and tells the hero what to play. When no stone can be hit,
 * the attempt is still marked as executed, and the hero goes back to idle.
 */
using injection;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.game.selector;
using pellatrove.graphics;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>Three moves in a row that made bonus stones earn the player a blast, with which his turn ends.</summary>
public class BossAIBonusController : CycleEndMechanicBase
{
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected BonusProcessor _bonusProcessor;
    [Injected] protected CellColorController _colorController;
    [Injected] protected LevelCompleteController _LCController;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected MotionController _motionController;

    public override bool permitExecute(int levelState) => _bossAIController.isBossLevel && base.permitExecute(levelState);

    public override void cameraWasChanged()
    {
    }

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        // The count that passes the threshold is also the number of stones asked for, so a longer
        // row asks for more.
        if (_bossAIController is not { userMarch: true, createdBonus: false, count: >= BossAIController.MAX_MOVES and var count })
            return null;

        var blast = createCombination(_colorController.getLastClolor(), count);
        // This comes before the test for a blast, so an attempt without targets is marked, too.
        markExecuted();
        _ed.dispatchEvent(new GameEvent(GameEvent.HIDE_GLOW));
        _bossAIController.resetUsedBooster();
        if (blast == null)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.REMOVE_IDLE_FOR_BONUS_SPAWN));
            _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.IDLE));
            return null;
        }
        // Goal checkers and motion are reset only when there really is a blast.
        resetChecker();
        _motionController.reset();
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.SPAWN_BONUS));
        return new CycleEndMechanicResult(CycleEndMechanicResult.EXPLOSION, new List<Combination> { blast });
    }

    /// <summary>What hits so many stones and may paint their cells; none when there are no stones to hit.</summary>
    public virtual Combination? createCombination(CellColor? cellColor, int count)
    {
        var targets = _bonusProcessor.squareArray(null, count, getSkipStones(), isRocket: true);
        // The first target gives the centre its position below, so the list must not be empty
        // there.
        if (targets.Count == 0) return null;

        _flowerController.removeRandomFlowerColor(targets);
        // The centre is a new stone at the first target's position, not the target itself.
        var centre = new GameStone(StoneType.RANDOM, targets[0].posX, targets[0].posY) { duplicate = true };
        return new Combination(centre, horizontal: targets, effect: ExplosionEffect.BOSS_AI_BONUS, fromBooster: true)
        {
            cellColor = cellColor,
            noBarrierExplosions = true,
        };
    }

    /// <summary>No paint holds on mirrors.</summary>
    public virtual Dictionary<GameStone, bool> getSkipStones() =>
        _field.selectStones(StoneSelector.MIRROR_STONES, SelectType.ACTIVE_FIELD).ToDictionary(static stone => stone, static _ => true);

    /// <summary>The blast may take paint from the opponent.</summary>
    public virtual void resetChecker()
    {
        // The scoreboard exists only on boss levels, which permitExecute demands; an opponent
        // without settings has an empty list of goals.
        foreach (var goal in _bossAIController.bossReq) _LCController.resetChecker(_bossAIController.bossCounter!, goal);
    }
}
