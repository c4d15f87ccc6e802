using corvant;
using corvant.data;
using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using pellatrove.graphics.tweens;
using quorlin.display;
using vantex.events;
using vantex.geom;

namespace pellatrove.graphics.fish;

/// <summary>Warns the player before horns blow: they turn to the stones that they will take after his next move, and puff at them.</summary>
public class HornSigns
{
    /// <summary>Seconds from one puff to the next.</summary>
    public const float PAUSE = 0.6f;

    /// <summary>Seconds in which gusts fade when the player moves.</summary>
    const float CALM = 0.15f;

    /// <summary>The mouth's place, from the middle of a horn that looks to the left.</summary>
    const float MOUTH_X = -18, MOUTH_Y = -4;

    [Injected] protected HornController _horns;
    [Injected] protected StoneLayer _stones;
    [Injected] protected CellsLayer _cells;
    [Injected] protected EffectsLayer _effects;
    [Injected] protected IEventDispatcher _ed;

    protected readonly List<(GameStone horn, GameStone victim)> _aims = [];

    readonly Sprite _gusts = new();

    [AfterInjection]
    public virtual void initialize()
    {
        _ed.addEventListener(GameEvent.ACTIVATE_INTERACTION, show);
        _ed.addEventListener(GameEvent.DEACTIVATE_INTERACTION, hide);
    }

    public virtual void show(Event @event)
    {
        hide(@event);
        foreach (var (horn, victims) in _horns.nextBlows())
        {
            foreach (var victim in victims) _aims.Add((horn, victim));
            viewOf(horn)?.takeBreath(victims[0].posX - horn.posX);
        }
        if (_aims.Count == 0) return;

        TweenLite.killTweensOf(_gusts);
        _gusts.alpha = 1;
        _effects.stoneEffects.addChild(_gusts);
        puff();
    }

    public virtual void hide(Event @event)
    {
        Delayed.killCallsTo(puff);
        TweenLite.to(_gusts, CALM, new TweenLiteVars().prop(nameof(_gusts.alpha), 0).onComplete(() => _gusts.removeFromParent()));
        foreach (var (horn, _) in _aims) viewOf(horn)?.rest();
        _aims.Clear();
    }

    public virtual void puff()
    {
        foreach (var (horn, victim) in _aims)
        {
            var (from, to) = (_cells.getPoint(horn.posX, horn.posY), _cells.getPoint(victim.posX, victim.posY));
            var mouth = new Point(from.x + (viewOf(horn)?.looksRight == true ? -MOUTH_X : MOUTH_X), from.y + MOUTH_Y);
            var breath = EffectsPool.getFromPool(StoneAssets.RUPOR_BREATH, loop: true);
            _gusts.addChild(breath);
            new TweenBreath().start(breath, mouth, to);
        }
        Delayed.call0(PAUSE, puff);
    }

    HornGfx? viewOf(GameStone horn) => _stones.getStoneWrapper(horn)?.view as HornGfx;
}
