using dorrel.console;
using injection;
using pellatrove.game;
using pellatrove.game.replay;
using pellatrove.graphics;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using vantex.events;
using vantex.geom;

namespace pellatrove.booster;

/// <summary>Blasts one stone. Each game shows how, and calls <see cref="useWand"/> when the moment has come.</summary>
public class BonusWandHandler : BonusHandler
{
    const string CHANNEL = "booster";

    [Injected] protected EffectsLayer _effectsLayer;

    protected GameStone? _stone;

    /// <summary>The middle of the stone's cell, in pixels of the board.</summary>
    protected Point? _coords;

    protected ExplosionEffect? _effect;

    public override string? cursor => "CursorWand";

    public override bool prepare(BoosterController controller)
    {
        Cc.debugch(CHANNEL, "wand::prepare");
        _ed.addEventListener(InteractiveStoneMouseEvent.CLICK, onActivateBooster);
        return base.prepare(controller);
    }

    public virtual void onActivateBooster(Event @event)
    {
        var click = (InteractiveStoneMouseEvent)@event;
        if (click.cell.stone is not { } stone || StoneEffect.isClaw(stone.effect)) return;

        (_stone, _coords) = (stone, click.coords);
        ReplayRecorder.getInstance().boosterActivate(stone);
        _controller?.useApply();
    }

    public override void handle()
    {
        Cc.debugch(CHANNEL, "wand::handle");
        clearSelected();
        stopListening();
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
    }

    public virtual void useWand()
    {
        if (_controller == null || _stone is not { } stone) return;

        _fieldWrapper.field.startMove();
        if (!stone.isAmber && !stone.isNet && !stone.isSand && !stone.isInkElement) stone.destructibleSwipe = true;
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

    public virtual string getSound() => "3_Magic_stick";

    public override void clear()
    {
        Cc.debugch(CHANNEL, "wand::clear");
        stopListening();
        base.clear();
    }

    void stopListening() => _ed.removeEventListener(InteractiveStoneMouseEvent.CLICK, onActivateBooster);
}
