using injection;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.graphics;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>Lets what an explosion has given to the goals fly to them, one after another.</summary>
public class ShowFlyToPanelCommand : ICommand
{
    /// <summary>Seconds, at most, between one flight and the next.</summary>
    const float STAGGER = 0.25f;

    [Injected] protected BossAIController _bossAI;
    [Injected] protected BossFightController _bossFight;
    [Injected] protected EffectsLayer _effects;
    [Injected] protected GameEvent _event;

    public virtual void execute()
    {
        var items = (List<FlyToPanelData>)_event.data!;
        for (var i = 0; i < items.Count; i++)
        {
            var delay = items[i].delay + (i == 0 ? 0 : i * Utils.randRange(0, STAGGER));
            if (delay == 0) delayFlying(items[i]);
            else Delayed.call1(delay, delayFlying, items[i]);
        }
    }

    public virtual void delayFlying(FlyToPanelData flyEffect)
    {
        if (flyEffect.requirement != null && !_bossFight.isBossLevel && !_bossAI.isBossLevel) _effects.showEffectToPanel(flyEffect);
    }
}
