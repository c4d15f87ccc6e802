using dorrel.console;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.graphics.events;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.booster;

/// <summary>Blasts one stone. Each game shows how, and calls <see cref="useWand"/> when the moment has come.</summary>
public class BonusWandHandler : BonusAimHandler
{
    protected ExplosionEffect? _effect;

    public override string? cursor => CursorManager.WAND_CURSOR;

    public override bool prepare(BoosterController controller)
    {
        Cc.debugch(CHANNEL, "wand::prepare");
        return base.prepare(controller);
    }

    public override void onActivateBooster(Event @event)
    {
        if (((InteractiveStoneMouseEvent)@event).cell.stone is { } stone && !StoneEffect.isClaw(stone.effect)) base.onActivateBooster(@event);
    }

    public override void handle()
    {
        Cc.debugch(CHANNEL, "wand::handle");
        base.handle();
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
    }

    public virtual void useWand()
    {
        if (_controller == null || _stone is not { } stone) return;

        _fieldWrapper.field.startMove();
        makeDestructible(stone);
        _effectsLayer.showConcreteEffect(ConcreteEffect.WAND, stone.posX, stone.posY);
        if (stone.stoneType == StoneType.WATER && stone.getLevel() > 1 && !stone.isNet && !stone.isAmber)
        {
            stone.setLevel(stone.getLevel() - 1);
            _stoneLayer.updateStone(stone);
        }
        var blast = new Combination(stone, horizontal: [], effect: _effect, soundToPlay: getSound());
        if (stone.sandLevel > 1 && !stone.isNet) explode([stone], blast, new Combination(stone));
        else explode([stone], blast);
    }

    /// <summary>Not a gap, nor a piece of a column that is broken already: nothing would come of it.</summary>
    protected override bool suits(GameStone stone)
    {
        if (stone.stoneType != StoneType.EMPTY && stone.stoneType != StoneType.EMPTY_COLUMN || stone.getTotalLevel() > 0) return true;

        var cell = _fieldWrapper.field.getCell(stone.posX, stone.posY)!;
        return cell.getBlokersLevel() > 0 || cell.motionData is { keyCount: > 0 } || cell.columnData?.cells[cell] == true;
    }

    public virtual string getSound() => Sounds.WAND_APPLY;

    public override void clear()
    {
        Cc.debugch(CHANNEL, "wand::clear");
        base.clear();
    }
}
