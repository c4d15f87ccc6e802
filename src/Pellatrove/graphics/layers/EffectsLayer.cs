using corvant;
using corvant.data;
using corvant.easing;
using dorrel.console;
using injection;
using pellatrove.game;
using pellatrove.graphics.effects;
using pellatrove.graphics.tweens;
using quorlin.display;
using vantex.geom;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.layers;

/// <summary>
/// Knows which effect shows what, and owns the layers in which effects play. Not a layer itself: the board's picture puts
/// its layers among the others.
/// </summary>
public partial class EffectsLayer : IEffectsLayer
{
    /// <summary>Seconds in which stones slide into the bonus that they make.</summary>
    public const double COMBINE_DURATION = 0.2;

    /// <summary>Seconds between two items of goals that fly from the same bonus.</summary>
    const float BONUS_FLIGHT_DELAY = 0.08f;

    const float HIGHLIGHT_SECONDS = 2.5f;

    [Injected] protected CellsLayer _grid;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected GameField _field;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected IInjector _injector;

    protected readonly Dictionary<ExplosionEffect, StoneEffectBase> _stoneEffectsOf = [];
    protected readonly Dictionary<PrepareEffect, PrepeareEffectBase> _prepareEffectsOf = [];
    protected readonly Dictionary<ConcreteEffect, ConcreteEffectBase> _concreteEffectsOf = [];

    readonly HashSet<object> _unknown = [];

    /// <summary>What marks the stones that are to become something else.</summary>
    readonly List<EffectAnimation> _spawnTargets = [];

    /// <summary>Under the stones.</summary>
    public virtual EffectMovedLayer cellEffects { get; } = new(LayersSortOrder.LAYER_FIELD_EFFECTS_CELLS);

    /// <summary>Over the stones.</summary>
    public virtual EffectMovedLayer stoneEffects { get; } = new(LayersSortOrder.LAYER_FIELD_EFFECTS_STONES);

    public virtual BaseLayer overStoneEffects { get; } = new(LayersSortOrder.LAYER_FIELD_EFFECTS_OVER_STONES) { touchable = false };
    public virtual BaseLayer posterEffects { get; } = new(LayersSortOrder.LAYER_FIELD_EFFECTS_POSTERS) { touchable = false };

    /// <summary>Over the stones, too.</summary>
    public virtual BeamsView beams { get; } = new();

    [AfterInjection]
    public virtual void initialise()
    {
        _ed.addEventListener(EffectEvent.SHOW_EFFECT, onShowEffectEvent);
        _ed.addEventListener(GameEvent.MOVE_END, onPlayerMoveEnd);
        _ed.addEventListener(GameEvent.REMOVE_IDLE_FOR_BONUS_SPAWN, removeIdleForBonusSpawnHandler);
        _injector.injectInto(cellEffects);
        _injector.injectInto(stoneEffects);
        buildEffects();
    }

    // Who shows what

    /// <summary>A variant of the game adds its own, or puts them in the place of these.</summary>
    public virtual void buildEffects()
    {
        addEffect(ExplosionEffect.INVISIBLE, new EffectInvisible());
        addEffect(ExplosionEffect.COMBINE_TWEEN, new EffectInvisible());
        addEffect(ExplosionEffect.NONE, new EffectStoneExplosion());
        addEffect(ExplosionEffect.BARRIER, new EffectStoneExplosion());
        addEffect(ExplosionEffect.BOMB, new EffectBomb());
        addEffect(ExplosionEffect.BIG_BOMB, new EffectBigBomb());
        addEffect(ExplosionEffect.CROSS, new EffectCross());
        addEffect(ExplosionEffect.CROSS_DIAGONAL, new EffectCrossDiagonal());
        addEffect(ExplosionEffect.BIG_CROSS, new EffectBigCross());
        addEffect(ExplosionEffect.HORIZONTAL, new EffectHorizontal());
        addEffect(ExplosionEffect.HORIZONTAL_X3, new EffectHorizontalX3());
        addEffect(ExplosionEffect.HORIZONTAL_SUPER, new EffectHorizontal());
        addEffect(ExplosionEffect.DIAGONAL, new EffectDiagonal());
        addEffect(ExplosionEffect.VERTICAL, new EffectVertical());
        addEffect(ExplosionEffect.VERTICAL_X3, new EffectVerticalX3());
        addEffect(ExplosionEffect.VERTICAL_SUPER, new EffectVertical());
        addEffect(ExplosionEffect.MILK, new EffectMilk());
        addEffect(ExplosionEffect.PAW, new EffectPaw());
        addEffect(ExplosionEffect.RUNE, new EffectRune());
        addEffect(ExplosionEffect.SPAWN_START_BOOSTER, new EffectSpawnStartBooster());
        addEffect(ExplosionEffect.SQUARE_START_BOOSTER, new EffectSquareStartBooster());
        addEffect(ExplosionEffect.SPAWN_STONE, new EffectSpawnStone());
        addEffect(ExplosionEffect.SWIPE, new EffectSwipeExplosion());
        addEffect(ExplosionEffect.ICE_CREAM_ROLL, new EffectIceCreamRoll());
        addEffect(ExplosionEffect.ICE_CREAM_ROLL_BONUS, new EffectIceCreamRollBonus());
        addEffect(ExplosionEffect.ICE_CREAM_SUPER, new EffectIceCreamSuper());
        addEffect(ExplosionEffect.CHEST, new EffectChest());
        addEffect(ExplosionEffect.HORN, new EffectHorn());
        addEffect(ExplosionEffect.KEY, new EffectKey());
        addEffect(ExplosionEffect.ENERGY, new EffectEnergy());
        addEffect(ExplosionEffect.GLASS, new EffectGlassExplosion());
        addEffect(ExplosionEffect.INKWELL, new EffectInkwellExplosion());

        addEffect(PrepareEffect.NET, new NetEffect());
        addEffect(PrepareEffect.AMBER, new AmberEffect());
        addEffect(PrepareEffect.INK_ELEMENT, new EffectInkElement());
        addEffect(PrepareEffect.SAND, new SandEffect());
        addEffect(PrepareEffect.TRIGER, new EffectTriger());

        addEffect(ConcreteEffect.ICE, new EffectIce());
        addEffect(ConcreteEffect.ICE_DESTROYED, new EffectIce());
        addEffect(ConcreteEffect.PUDDLE, new EffectPuddle());
        addEffect(ConcreteEffect.PUDDLE_CREATE, new EffectPuddleCreate());
        addEffect(ConcreteEffect.COLOR, new EffectColorChange());
        addEffect(ConcreteEffect.RUNE_ARROW, new RuneArrowEffect());
        addEffect(ConcreteEffect.SAND_CREATE, new SandCreateEffect());
        addEffect(ConcreteEffect.INK, new EffectInk());
        addEffect(ConcreteEffect.INK_CREATE, new EffectInkCreate());
        addEffect(ConcreteEffect.INKWELL_SPREAD, new EffectInkwellSpread());
        addEffect(ConcreteEffect.INK_CREATE_FROM_SPOT, new EffectInkCreateFromSpot());
        addEffect(ConcreteEffect.INK_ELEMENT_CREATE, new EffectInkElementCreate());
        addEffect(ConcreteEffect.PORTAL_IN, new EffectPortalIn());
        addEffect(ConcreteEffect.FLOWER_TO_PANEL, new EffectFlowerToPanel());
        addEffect(ConcreteEffect.COLUMN_DAMAGE, new EffectColumnDamage());
        addEffect(ConcreteEffect.COLUMN_DESTROY, new EffectColumnDestroy());
    }

    public void addEffect(ExplosionEffect pId, StoneEffectBase pEffect) => add(_stoneEffectsOf, pId, pEffect);
    public void addEffect(PrepareEffect pId, PrepeareEffectBase pEffect) => add(_prepareEffectsOf, pId, pEffect);
    public void addEffect(ConcreteEffect pId, ConcreteEffectBase pEffect) => add(_concreteEffectsOf, pId, pEffect);

    void add<TId, TEffect>(Dictionary<TId, TEffect> effects, TId id, TEffect effect) where TId : notnull where TEffect : BaseEffect
    {
        _injector.injectInto(effect);
        effects[id] = effect;
    }

    /// <summary>What has nothing to show is told of once, because a new mechanic may have forgotten it.</summary>
    TEffect? find<TId, TEffect>(Dictionary<TId, TEffect> effects, TId id) where TId : notnull where TEffect : BaseEffect
    {
        if (effects.TryGetValue(id, out var effect)) return effect;

        if (_unknown.Add(id)) Cc.warn($"Nothing shows the {typeof(TId).Name} \"{nameOf(id)}\". It belongs into EffectsLayer.buildEffects.");
        return null;
    }

    static string? nameOf(object id) => id switch
    {
        ExplosionEffect effect => effect.name,
        ConcreteEffect effect => effect.name,
        PrepareEffect effect => effect.name,
        _ => id.ToString(),
    };

    /// <summary>For games in which something waits, beside the board, to be thrown at it: it has been, or there is nothing to hit.</summary>
    public virtual void removeIdleForBonusSpawn()
    {
    }

    public virtual void removeIdleForBonusSpawnHandler(Event @event) => removeIdleForBonusSpawn();

    // Explosions

    /// <summary>Shows the explosion of a stone, then what it did to its cell.</summary>
    /// <param name="explode">Takes the explosions that this one causes, now or later.</param>
    public virtual void showStoneEffect(Explosion explosion, Action<List<Explosion>> explode, int comboCount)
    {
        var effect = find(_stoneEffectsOf, explosion.effect) ?? _stoneEffectsOf[ExplosionEffect.INVISIBLE];
        effect.start(explosion, explode, comboCount);
        showSubEffects(explosion, explosion.subEffects);
    }

    public virtual void showSubEffects(Explosion explosion, Dictionary<ConcreteEffect, int>? subEffects)
    {
        if (subEffects == null) return;
        foreach (var (effect, level) in subEffects)
            find(_concreteEffectsOf, effect)?.show(explosion.posX, explosion.posY, level, explosion, null);
    }

    public virtual float showConcreteEffect(ConcreteEffect concreteEffect, int pX, int pY, int level = 1, Direction? direction = null)
    {
        if (find(_concreteEffectsOf, concreteEffect) is not { } effect) return 0;

        effect.show(pX, pY, level, null, direction);
        return effect.duration();
    }

    public virtual void onShowEffectEvent(Event @event)
    {
        var asked = (EffectEvent)@event;
        showConcreteEffect(asked.effectId, asked.posX, asked.posY, asked.level);
    }

    /// <summary>Shows the next hit on what covers a stone. Each hit may consist of several effects.</summary>
    public virtual void showPrepareEffects(Explosion explosion)
    {
        if (explosion.stone.listPrepareEffects is not [var hit, ..] hits) return;

        hits.RemoveAt(0);
        playPrepareEffect(hit, explosion);
    }

    public virtual void playPrepareEffect(List<PrepareEffectData> prepareEffects, Explosion explosion)
    {
        if (prepareEffects is not [var next, ..]) return;

        prepareEffects.RemoveAt(0);
        find(_prepareEffectsOf, next.effect)?.show(explosion, next);
        if (prepareEffects.Count > 0) Delayed.call2(explosion.prepeareDelay, playPrepareEffect, prepareEffects, explosion);
    }

    /// <summary>Lets the stones of a match slide into the bonus that they have made.</summary>
    public virtual void combineTween(Explosion explosion, Action<Explosion> mergeCallback)
    {
        var bonus = explosion.createdBonus!;
        var target = _grid.getPoint(bonus.posX, bonus.posY);
        var (seconds, merged) = (0f, 0);
        foreach (var child in explosion.explosions)
        {
            if (child.effect != ExplosionEffect.COMBINE_TWEEN || child.stone == bonus
                || _stoneLayer.getStoneWrapper(child.stone) is not { } wrapper) continue;

            seconds = (float)COMBINE_DURATION;
            TweenLite.to(wrapper, seconds, new TweenLiteVars().prop("x", target.x).prop("y", target.y).ease(Power1.easeIn));
            var copies = child.explosions.Where(static copy => copy.stone.mirrorCopy);
            foreach (var item in copies.Prepend(child).SelectMany(static counted => counted.flyEffects))
                (item.bonus, item.delay) = (bonus, BONUS_FLIGHT_DELAY * merged++);
        }
        Delayed.call1(seconds, mergeCallback, explosion);
    }

    // Single effects

    /// <summary>Throws a drop of ink at a stone.</summary>
    /// <param name="callback">Gets the stone when the drop has arrived.</param>
    /// <returns>The seconds that it flies.</returns>
    public virtual float showInkEffectToStone(Point startPoint, GameStone stone, Action<object?> callback)
    {
        var drop = EffectsPool.getFromPool(StoneAssets.INK_SPOT, loop: true);
        var flight = new TweenInk(callback, stone);
        flight.start(drop, startPoint, _grid.getPoint(stone.posX, stone.posY));
        stoneEffects.addChild(drop);
        return flight.duration;
    }

    /// <summary>Marks, for a while, the stone that is to become something else.</summary>
    public virtual void highlightSpawnTargetCell(GameStone stone)
    {
        var marker = EffectsPool.getFromPool(StoneAssets.INK_SPOT, loop: true);
        var place = _grid.getPoint(stone.posX, stone.posY);
        (marker.x, marker.y) = (place.x, place.y);
        stoneEffects.addChild(marker);
        _spawnTargets.Add(marker);
        Delayed.call0(HIGHLIGHT_SECONDS, cleanHighlightSpawnTargetMarker);
    }

    public virtual void cleanHighlightSpawnTargetMarker()
    {
        foreach (var marker in _spawnTargets) marker.clean();
        _spawnTargets.Clear();
    }
}
