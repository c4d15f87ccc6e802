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
        if (takeRest())
        {
            markExecuted();
            return null;
        }
        var horns = _field.selectStones(StoneSelector.HORN, SelectType.ACTIVE_FIELD);
        var bonuses = horns.Count > 0 ? _field.selectStones(StoneSelector.BONUS, SelectType.ACTIVE_FIELD) : [];
        if (bonuses.Count == 0) return null;

        foreach (var bonus in bonuses) bonus.hornCounter++;
        var blasts = plan(horns, bonuses, _builderDO.hornData.move).ConvertAll(blow => blastOf(blow.horn, blow.victims));
        markExecuted();
        return blasts.Count > 0 ? new CycleEndMechanicResult(CycleEndMechanicResult.EXPLOSION, blasts) : null;
    }

    /// <summary>What the horns will blow away at the end of the next move, if that leaves everything else in its place.</summary>
    public virtual List<(GameStone horn, List<GameStone> victims)> nextBlows() => !canExecute || _rests ? [] : plan(
        _field.selectStones(StoneSelector.HORN, SelectType.ACTIVE_FIELD),
        _field.selectStones(StoneSelector.BONUS, SelectType.ACTIVE_FIELD), _builderDO.hornData.move - 1);

    /// <param name="age">From which on a stone may be taken.</param>
    List<(GameStone horn, List<GameStone> victims)> plan(List<GameStone> horns, List<GameStone> bonuses, int age)
    {
        ArrayUtils.sortArray(bonuses, _weakestLast);
        List<(GameStone, List<GameStone>)> blows = [];
        foreach (var horn in horns)
            if (_hornStonesBeforeCameraMove?.Contains(horn) != false && takeVictims(bonuses, age) is { Count: > 0 } victims)
                blows.Add((horn, victims));
        return blows;
    }

    /// <summary>Takes stones off the list until one horn has enough. Those that it can't blow away are safe from the others, too.</summary>
    List<GameStone> takeVictims(List<GameStone> bonuses, int age)
    {
        List<GameStone> victims = [];
        while (victims.Count < _builderDO.hornData.count && bonuses.Count > 0)
        {
            var stone = bonuses[^1];
            bonuses.RemoveAt(bonuses.Count - 1);
            if (_bonusStonesBeforeCameraMove?.Contains(stone) == false || stone.getBlockersLevel() > 0) continue;
            if (stone.hornCounter >= age) victims.Add(stone);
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

    Combination blastOf(GameStone horn, List<GameStone> victims)
    {
        victims.ForEach(makePlain);
        var blast = new Combination(horn, horizontal: victims, effect: ExplosionEffect.HORN)
        {
            noBarrierExplosions = true, skipMainStoneExplosion = true,
        };
        blast.setBonus(horn, StoneEffect.NONE);
        return blast;
    }
}
