using injection;
using pellatrove.game.controllers;
using pellatrove.game.selector;
using pellatrove.graphics;

namespace pellatrove.game.core.controllers.platform;

/// <summary>Buttons and levers, which set platforms and conveyors going when enough stones have exploded beside them.</summary>
public class PlatformTrigerStonesController : CycleEndMechanicBase
{
    [Injected] protected FieldTable _fieldTable;

    protected List<GameStone> _stones = [];

    /// <summary>Those still in play.</summary>
    public virtual List<GameStone> stones => _stones;

    public virtual void setupSource()
    {
        _stones = _fieldTable.selectStones(StoneSelector.PLATFORM_TRIGGER_STONES, SelectType.ALL_FIELD);
        foreach (var stone in _stones) changeActiveType(stone);
    }

    public override bool permitExecute(int levelState) =>
        _stones.Count > 0 && levelState != GameField.LEVEL_STATUS_FIRST_DROP && base.permitExecute(levelState);

    public override void cameraWasChanged() => reset();

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic() =>
        selectZeroLevel() is { Count: > 0 } fired ? new CycleEndMechanicResult(CycleEndMechanicResult.EXPLOSION, fired) : null;

    /// <summary>Sets off all that have what they waited for.</summary>
    public virtual List<Combination> selectZeroLevel()
    {
        // One that roads have cleared away would be set off for ever.
        _stones.RemoveAll(static stone => stone.stoneType != StoneType.PLATFORM_BTN && stone.stoneType != StoneType.PLATFORM_LEVER);
        List<Combination> fired = [];
        foreach (var stone in _stones.ToArray())
        {
            var triger = stone.platformTrigger!;
            triger.recharge = false;
            if (stone.getLevel() != 0) continue;

            if (stone.stoneType == StoneType.PLATFORM_BTN)
            {
                triger.destroyed = true;
                _stones.Remove(stone);
            }
            else if (stone.stoneType == StoneType.PLATFORM_LEVER)
            {
                triger.recharge = true;
                // Its own explosion takes one away.
                changeActiveType(stone, 1);
            }
            _ed.dispatchEvent(new GameEvent(GameEvent.DESTROYED_TRIGER_STONE, triger));
            stone.pushListPrepareEffects([new PrepareEffectData(PrepareEffect.TRIGER, 1)]);
            fired.Add(new Combination(stone, horizontal: [], fromBooster: true) { processMainStoneExplosion = true });
        }
        return fired;
    }

    /// <summary>Lets it wait for its next kind of stones; after the last one comes the first.</summary>
    public virtual void changeActiveType(GameStone stone, int addLevel = 0)
    {
        var triger = stone.platformTrigger!;
        var next = triger.activeType == null ? 0 : (triger.stoneTypes.IndexOf(triger.activeType) + 1) % triger.stoneTypes.Count;
        // A lever that waits for nothing would go off for ever.
        stone.setLevel(Math.Max(1, triger.stoneTypes[next].count) + addLevel);
        triger.setActiveType(triger.stoneTypes[next]);
    }
}
