using injection;
using pellatrove.game.data;
using pellatrove.game.selector;
using pellatrove.graphics;
using pellatrove.sound;

namespace pellatrove.game.controllers;

/// <summary>Water floods a neighbouring stone. Where it is deep already, the rest of it rises, too.</summary>
public class WaterController : SpreadingMechanicBase
{
    /// <summary>Counts the destroyed water stones.</summary>
    public const string WATER_DESTROY = "water_destroy";

    const int DEEP = 2;

    [Injected] protected InkController _inkController;
    [Injected] protected StoneCounter _stoneCounter;
    [Injected] protected SoundManager _soundManager;

    protected override IStoneSelector blocker => StoneSelector.WATER;
    protected override string counterKey => StoneType.WATER.name;

    /// <summary>Keeps the water still at the end of this move.</summary>
    public virtual void setWaterDestroyed(bool value) => _rests = value;

    public virtual bool isWaterDestroyed() => _rests;

    public virtual void updateWaterCount(bool force = false) => recount(force);

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        var changed = fillWater();
        updateWaterCount();
        if (changed.Count > 0)
        {
            destroyInks(changed);
            _ed.dispatchEvent(new GameEvent(GameEvent.BLOCKERS_FILL,
                new BlokersFillData(StoneType.WATER.name, changed.FindAll(static stone => stone.level == 1))));
            _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, changed));
        }
        markExecuted();
        return null;
    }

    /// <summary>Floods a stone and lets other water rise, if it may. Answers all that have changed.</summary>
    protected virtual List<GameStone> fillWater()
    {
        List<GameStone> changed = [];
        if (takeRest()) return changed;

        var next = getFilledStone(selectPotentialStonesForFill());
        if (_field.selectStones(StoneSelector.WATER_LVL2, SelectType.ACTIVE_FIELD).Count > 0)
        {
            upgradeWater(changed);
            if (next == null) upgradeWater(changed);
        }
        if (next != null) flood(next.stone, next.level, changed);
        return changed;
    }

    protected virtual void upgradeWater(List<GameStone> changed)
    {
        var shallow = _field.selectStones(StoneSelector.WATER_LVL1, SelectType.ACTIVE_FIELD);
        if (shallow.Count > 0) flood(shallow[_random.nextInt(shallow.Count)], DEEP, changed);
    }

    void flood(GameStone stone, int level, List<GameStone> changed)
    {
        _stoneCounter.decreaseStoneCounter(stone);
        stone.stoneType = StoneType.WATER;
        stone.effect = StoneEffect.NONE;
        stone.setLevel(level);
        _stoneCounter.increaseStoneCounter(stone);
        changed.Add(stone);
        _soundManager.playSound(Sounds.WATER);
    }

    /// <summary>Washes the ink off the ground.</summary>
    protected virtual void destroyInks(List<GameStone> stones)
    {
        var washed = stones.Select(stone => _field.getCell(stone.posX, stone.posY)!).Where(static cell => cell.hasInk()).ToList();
        if (washed.Count == 0) return;

        foreach (var cell in washed) cell.inkLevel = 0;
        _inkController.updateInkElementsCount();
        _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_CELLS, washed));
    }

    protected override bool isHit(Explosion explosion) =>
        explosion is { stone: { isAmber: false, isNet: false } stone, amberExploded: false, netExploded: false }
        && stone.stoneType == StoneType.WATER;

    protected override bool canSpread(GameStone source) => source is { isAmber: false, isNet: false };

    protected override int levelBeside(GameStone source) => 1;

    protected override bool canFiling(GameStone stone) =>
        stone.getBlockersLevel() == 0 && !stone.mark && stone.effect != StoneEffect.KEY
        && !stone.isBarrier() && !stone.isIndestructible() && !stone.stoneType.hinders.HasFlag(Hindered.WATER);
}
