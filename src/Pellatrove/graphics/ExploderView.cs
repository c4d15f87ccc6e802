using dorrel.console;
using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.events;
using pellatrove.game.selector;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>
/// Plays the explosions of a step, each after its own delay, and says when all have been shown. The board itself is complete
/// by then: an explosion that can't be shown costs its picture, never the level.
/// </summary>
public class ExploderView : IExploderView
{
    [Injected] protected IFieldView _fieldWrapper;
    [Injected] protected IceLayer _iceLayer;
    [Injected] protected InkLayer _inkLayer;
    [Injected] protected PuddleLayer _puddleLayer;
    [Injected] protected ColumnLayer _columnLayer;
    [Injected] protected StoneLayer _stonesLayer;
    [Injected] protected EffectsLayer _effects;
    [Injected] protected ScoreLayer _scores;
    [Injected] protected MotionLayer _motionLayer;
    [Injected] protected IEventDispatcher _ed;
    [Injected] protected MotionController _motionController;
    [Injected] protected GameField _field;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected BossFightController _bossController;

    /// <summary>Explosions that have yet to hand on those that they cause. None may do so twice.</summary>
    readonly HashSet<Explosion> _playing = [];

    /// <summary>Seconds between the last explosion and the fall.</summary>
    protected float _delayBeforeFallStones;

    [AfterInjection]
    public virtual void initialize() => _ed.addEventListener(ExploderEvent.EXPLOSION_VIEW, explosionViewHandler);

    /// <summary>Effects that end after the level have nothing more to hand on.</summary>
    [BeforeTeardown]
    public virtual void destroy() => _playing.Clear();

    // The tree

    public virtual void explosionViewHandler(Event @event)
    {
        var step = (ExploderEvent)@event;
        _delayBeforeFallStones = step.combinations.Select(combination => (float)combination.delayBeforeFallStones).Append(0).Max();
        startAnimationExplosions(step.explosions);
    }

    public virtual void startAnimationExplosions(List<Explosion> explosions)
    {
        _playing.Clear();
        var length = recursiveLength(explosions);
        explodeAll(explosions);
        if (length == 0) Delayed.call0(_delayBeforeFallStones, stonesViewExploded);
    }

    /// <summary>Counts all explosions of a tree, and will wait for each.</summary>
    public virtual int recursiveLength(List<Explosion> explosions)
    {
        _playing.UnionWith(explosions);
        return explosions.Sum(explosion => 1 + recursiveLength(explosion.explosions));
    }

    public virtual void explodeAll(List<Explosion> explosions)
    {
        foreach (var explosion in explosions)
            if (explosion.createdBonus == null || !attempt(slideTogether, explosion)) combineTweenCallback(explosion);
    }

    void slideTogether(Explosion explosion) => _effects.combineTween(explosion, combineTweenCallback);

    void handOn(Explosion explosion)
    {
        if (!_playing.Remove(explosion)) return;
        if (_playing.Count == 0) Delayed.call0(_delayBeforeFallStones, stonesViewExploded);
        else explodeAll(explosion.explosions);
    }

    public virtual void stonesViewExploded() => _ed.dispatchEvent(new GameEvent(GameEvent.EXPLOSION_VIEW_COMPLETE));

    /// <summary>False when the step has failed, of which the log then tells.</summary>
    static bool attempt(Action<Explosion> step, Explosion explosion)
    {
        try
        {
            step(explosion);
            return true;
        }
        catch (Exception e)
        {
            Cc.error($"An explosion can't be shown: {explosion.effect.name} at ({explosion.posX}, {explosion.posY}).", e);
            return false;
        }
    }

    // One explosion

    public virtual void combineTweenCallback(Explosion explosion) =>
        after(explosion.delay + explosion.effect.delay, prepeareExplode, explosion);

    static void after(float seconds, Action<Explosion> step, Explosion explosion)
    {
        if (seconds > 0) Delayed.call1(seconds, step, explosion);
        else step(explosion);
    }

    public virtual void prepeareExplode(Explosion explosion)
    {
        attempt(_effects.showPrepareEffects, explosion);
        explode(explosion);
    }

    public virtual void explode(Explosion explosion)
    {
        var wait = 0f;
        attempt(_ => wait = explodeViews(explosion), explosion);
        // Stones burst at once. Super stones and runes have something to show before.
        after(explosion.effect.waitForExplosion ? wait : 0, showGains, explosion);
        after(wait, showStoneEffect, explosion);
    }

    /// <returns>The seconds that the stone takes, if the effect has to wait for it.</returns>
    float explodeViews(Explosion explosion)
    {
        var stone = explosion.stone;
        explosion.look = (_stonesLayer.getStoneWrapper(stone)?.view as ArmatureGfx)?.id;
        var blocked = !checkNoBlockers(explosion) || chestUpdate(explosion) || stone.isIndestructible();
        _field.mirrorUpdateStone(stone);
        if (blocked || stone.destroyBlockers) updateStoneView(explosion);
        if (explosion.createdBonus is { } bonus && (explosion.process || explosion.isBonus)) _stonesLayer.findOrCreate(bonus);

        var wait = 0f;
        if ((!blocked || stone.underMotion) && (explosion.process || explosion.showView))
        {
            if (!stone.duplicate) wait = explodeStone(explosion, explosion.showView);
            if (explosion.showView) explodeCellsView(explosion);
        }
        if (explosion.spawnStone is { spawnCellColor: null } spawned) showSpawned(spawned);
        stone.mirrorSpawn = stone.destroyBlockers = false;
        return wait;
    }

    void showSpawned(GameStone stone)
    {
        _stonesLayer.findOrCreate(stone);
        if (stone.stoneType == StoneType.FLOWER) createFlowers(stone);
    }

    void createFlowers(GameStone stone) => _ed.dispatchEvent(new GameEvent(GameEvent.CREATE_FLOWERS_VIEW, stone));

    /// <summary>False when something that covers the stone took the hit.</summary>
    public static bool checkNoBlockers(Explosion explosion) =>
        !explosion.amberExploded && !explosion.sandExploded && !explosion.inkElementExploded
        && (!explosion.netExploded || explosion.stone.stoneType == StoneType.EMPTY_NET);

    /// <summary>Whether the stone is a chest that doesn't break by this.</summary>
    public virtual bool chestUpdate(Explosion explosion)
    {
        var stone = explosion.stone;
        return stone.stoneType == StoneType.CHEST
            && (stone.getLevel() == stone.chestData?.levelCount && explosion.effect != ExplosionEffect.CHEST
                || stone.getLevel() == 0 && !explosion.process);
    }

    // What is seen of it

    public virtual float explodeStone(Explosion explosion, bool byStep) => explodeStoneView(explosion, byStep);

    /// <returns>The seconds that the effect has to wait.</returns>
    public virtual float explodeStoneView(Explosion explosion, bool byStep)
    {
        var stone = explosion.stone;
        if (stone.stoneType == StoneType.EMPTY) return 0;

        var seconds = _stonesLayer.explodeStone(stone, onTopLayer: explosion.effect != ExplosionEffect.COMBINE_TWEEN, byStep);
        return explosion.effect.waitForExplosion || stone.waitForExplosion ? seconds : 0;
    }

    /// <summary>Shows a stone that has just come free.</summary>
    public virtual void updateStoneView(Explosion explosion)
    {
        var stone = explosion.stone;
        if (!_stonesLayer.withoutBlockers(stone)) return;

        _stonesLayer.updateStone(stone);
        _stonesLayer.blockersRemoved(stone);
        if (_field.getCell(stone.posX, stone.posY) is { } cell) _fieldWrapper.updateCell(cell);
    }

    /// <summary>Shows what matches have made of their stones before these explode.</summary>
    public virtual void explodeCombinations(List<Combination> combinations)
    {
        _fieldWrapper.unselectStones();
        updateStones(combinations);
    }

    public virtual void updateStones(List<Combination> combinations)
    {
        foreach (var combination in combinations)
        {
            updateViewIfNeed(combination.stone);
            combination.stones.ForEach(updateViewIfNeed);
        }
    }

    public virtual void updateViewIfNeed(GameStone stone)
    {
        if (!stone.updateView) return;

        _stonesLayer.updateStone(stone);
        stone.updateView = false;
    }

    public virtual void explodeCellsView(Explosion explosion)
    {
        var stone = explosion.stone;
        if (stone.isBarrier() || !checkNoBlockers(explosion) && stone.effect != StoneEffect.BOMB) return;
        if (_field.getCell(stone.posX, stone.posY) is not { } cell) return;

        _motionLayer.explode(cell);
        _ = _inkLayer.explodeCell(explosion, cell) || _puddleLayer.explodeCell(explosion, cell)
            || _iceLayer.explodeCell(explosion, cell) || _columnLayer.explodeCell(explosion, cell);
    }

    void showGains(Explosion explosion) => attempt(tell, explosion);

    public virtual void showStoneEffect(Explosion explosion)
    {
        if (!attempt(playEffect, explosion)) handOn(explosion);
    }

    /// <summary>Lets the panels, the scores and the opponents know.</summary>
    void tell(Explosion explosion)
    {
        var stone = explosion.stone;
        if (StoneSelector.FLOWER_NO_CREATED.checkStone(stone)) createFlowers(stone);
        _ed.dispatchEvent(new GameEvent(GameEvent.SHOW_FLY_TO_PANEL, explosion.flyEffects));
        if (stone.stoneType == StoneType.MOTION) explosion.blocked = _motionController.nextCellBloked(stone);
        if (_field.getCell(stone.posX, stone.posY)?.cellColor != null || _bossAIController.isBossLevel || _bossController.isBossLevel)
        {
            _ed.dispatchEvent(new GameEvent(GameEvent.BOSS_DAMAGE, explosion));
            _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_NORMAL_MODE_UI, explosion));
        }
        _scores.showScores(explosion);
    }

    void playEffect(Explosion explosion) => _effects.showStoneEffect(explosion, _ => handOn(explosion), _field.comboCount);
}
