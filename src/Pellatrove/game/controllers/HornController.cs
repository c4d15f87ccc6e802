using System.Collections.Generic;
using injection;
using pellatrove.game.selector;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.controllers;

/// <summary>Horns blow away the bonus stones that the player leaves lying about, the weakest first.</summary>
public class HornController : BlockerMechanicBase
{
    static readonly GameStoneHornEffectSorter _weakestLast = new();

    [Injected] protected FieldBuilderDO _builderDO;
    [Injected] protected StoneCounter _stoneCounter;

    // What was seen before the window moved; only that takes part.
    List<GameStone>? _bonusStonesBeforeCameraMove;
    List<GameStone>? _hornStonesBeforeCameraMove;

    protected override IStoneSelector blocker => StoneSelector.HORN;

    public virtual void updateHornCount(bool force = false) => recount(force);

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState == GameField.LEVEL_STATUS_PLAY;

    public override void reset()
    {
        base.reset();
        _bonusStonesBeforeCameraMove = _hornStonesBeforeCameraMove = null;
    }

    public override void cameraIsChanging()
    {
        if (!canExecute) return;
        _bonusStonesBeforeCameraMove = _field.selectStones(StoneSelector.BONUS, SelectType.ACTIVE_FIELD);
        _hornStonesBeforeCameraMove = _field.selectStones(StoneSelector.HORN, SelectType.ACTIVE_FIELD);
    }

    /// <summary>Horns act all the same.</summary>
    public override void cameraWasChanged()
    {
    }

    /// <remarks>Without horns or bonus stones in sight it has not acted: a later pass of the same move may find some.</remarks>
    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        if (_rests)
        {
            _rests = false;
            markExecuted();
            return null;
        }
        var horns = _field.selectStones(StoneSelector.HORN, SelectType.ACTIVE_FIELD);
        var bonuses = horns.Count > 0 ? _field.selectStones(StoneSelector.BONUS, SelectType.ACTIVE_FIELD) : [];
        if (bonuses.Count == 0) return null;

        ArrayUtils.sortArray(bonuses, _weakestLast);
        foreach (var bonus in bonuses) bonus.hornCounter++;
        List<Combination> blasts = [];
        foreach (var horn in horns)
            if (_hornStonesBeforeCameraMove?.Contains(horn) != false && takeVictims(bonuses) is { Count: > 0 } victims)
                blasts.Add(blow(horn, victims));
        markExecuted();
        return blasts.Count > 0 ? new CycleEndMechanicResult(CycleEndMechanicResult.EXPLOSION, blasts) : null;
    }

    /// <summary>Takes stones off the list until one horn has enough. Those that it can't blow away are safe from the others, too.</summary>
    List<GameStone> takeVictims(List<GameStone> bonuses)
    {
        List<GameStone> victims = [];
        while (victims.Count < _builderDO.hornData.count && bonuses.Count > 0)
        {
            var stone = bonuses[^1];
            bonuses.RemoveAt(bonuses.Count - 1);
            if (_bonusStonesBeforeCameraMove?.Contains(stone) == false || stone.getBlockersLevel() > 0) continue;
            if (stone.hornCounter < _builderDO.hornData.move) continue;

            makePlain(stone);
            victims.Add(stone);
        }
        return victims;
    }

    void makePlain(GameStone stone)
    {
        _stoneCounter.decreaseStoneCounter(stone);
        stone.effect = StoneEffect.NONE;
        stone.stoneType = StoneType.RANDOM;
        stone.silentExplode = true;
        _stoneCounter.increaseStoneCounter(stone);
    }

    static Combination blow(GameStone horn, List<GameStone> victims)
    {
        var blast = new Combination(horn, horizontal: victims, effect: ExplosionEffect.HORN)
        {
            noBarrierExplosions = true, skipMainStoneExplosion = true,
        };
        blast.setBonus(horn, StoneEffect.NONE);
        return blast;
    }
}
