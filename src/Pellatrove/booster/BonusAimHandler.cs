using injection;
using pellatrove.game;
using pellatrove.game.replay;
using pellatrove.graphics.events;
using pellatrove.graphics.layers;
using vantex.events;
using vantex.geom;

namespace pellatrove.booster;

/// <summary>The base of boosters that are used on one stone.</summary>
public abstract class BonusAimHandler : BonusHandler
{
    protected const string CHANNEL = "booster";

    [Injected] protected EffectsLayer _effectsLayer;

    /// <summary>Which the player has chosen.</summary>
    protected GameStone? _stone;

    /// <summary>The middle of the stone's cell, in pixels of the board.</summary>
    protected Point? _coords;

    public override bool prepare(BoosterController controller)
    {
        _ed.addEventListener(InteractiveStoneMouseEvent.CLICK, onActivateBooster);
        return base.prepare(controller);
    }

    public virtual void onActivateBooster(Event @event)
    {
        var click = (InteractiveStoneMouseEvent)@event;
        if (click.cell.stone is not { } stone) return;

        (_stone, _coords) = (stone, click.coords);
        ReplayRecorder.getInstance().boosterActivate(stone);
        if (suits(stone)) _controller?.useApply();
    }

    public override void handle()
    {
        base.handle();
        stopListening();
    }

    public override void clear()
    {
        stopListening();
        base.clear();
    }

    /// <summary>Otherwise the player goes on aiming.</summary>
    protected virtual bool suits(GameStone stone) => true;

    /// <summary>Goes off at the chosen stone, like a bonus that isn't there.</summary>
    protected static GameStone centreAt(GameStone stone) => new(StoneType.RANDOM, stone.posX, stone.posY) { duplicate = true };

    void stopListening() => _ed.removeEventListener(InteractiveStoneMouseEvent.CLICK, onActivateBooster);
}
