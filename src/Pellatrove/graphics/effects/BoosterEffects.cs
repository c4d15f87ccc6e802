using injection;
using pellatrove.game;
using pellatrove.graphics.layers;
using pellatrove.graphics.tweens;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>A sword strikes the stone. What it causes begins before it is gone.</summary>
public class EffectExcalibur : StoneEffectBase
{
    const float OVERLAP = 0.5f;

    protected float _duration;

    public override void preprocessing()
    {
        _duration = showExplosionOnCell(_explosion.posX, _explosion.posY, StoneAssets.BOOSTER_EXCALIBUR_ANIMATION);
        playSound(Sounds.SWORD_APPLY);
    }

    public override void applyExplode() => applyExplodeAfter(Math.Max(_duration - OVERLAP, 0));
}

/// <summary>A lollipop that rises beside the stone which it was given, in the wider half of the board.</summary>
public class LollipopView(StoneEffectBase effect, BonusLollipopLayer layer, CellsLayer grid)
{
    /// <summary>Pixels to the side of the board.</summary>
    const float MARGIN = 128;

    /// <summary>From this bone it flashes.</summary>
    const string TIP = "15";

    readonly TweenLollipop _tween = new();

    public void rise(GameStone stone)
    {
        var board = grid.getFieldRect();
        var middle = new Point(board.x + MathF.Ceiling(board.width / 2), board.y + MathF.Ceiling(board.height / 2));
        _tween.flip = grid.getPoint(stone.posX, stone.posY).x >= middle.x;
        var x = _tween.flip ? board.x + MARGIN : board.x + board.width - MARGIN;
        effect.commonEfect(
            StoneAssets.BOOSTER_LOLLIPOP_ANIMATION, new Point(x, board.y + board.height), new Point(x, middle.y), _tween, layer);
    }

    /// <summary>Where it flashes, in pixels of the board.</summary>
    public Point getPivot() => _tween.gfx is RigwellAnimationClip clip
        ? layer.globalToLocal(clip.localToGlobal(Utils.getFastSlotPosition(clip.armature, TIP)))
        : new Point(0, 0);
}

/// <summary>The lollipop flashes at all stones of a colour.</summary>
public class EffectLollipop : StoneEffectBase
{
    // In seconds: it rises, waits, flashes, and goes back after a pause.
    public const float DELAY_OPEN = 0.4f;
    public const float DELAY_EXPLODE = 0.9f;
    public const float TIME_EXPLODE = 0.9f;
    public const float PAUSE_BACK = 0.3f;
    public const float DELAY_BACK = 0.3f;

    /// <summary>From its start until the stones go off.</summary>
    public const float WHOLE = DELAY_OPEN + DELAY_EXPLODE + TIME_EXPLODE;

    const float BEFORE_UPDATE = 0.3f;

    [Injected] protected BonusLollipopLayer _lollipopLayer;

    protected LollipopView _lollipop;
    protected string _color = StoneType.BLUE.name;

    [AfterInjection]
    void prepare() => _lollipop = new LollipopView(this, _lollipopLayer, _grid);

    public override void preprocessing()
    {
        if (_explosion.explosions.Count > 0) _color = clipName(_explosion.explosions[0]);
        _lollipop.rise(_explosion.stone);
        Delayed.call1(DELAY_OPEN + DELAY_EXPLODE, showExplosionEffect, _explosion);
    }

    /// <summary>The colour in which it flashes.</summary>
    public virtual string clipName(Explosion child) => (child.stone.stoneType.regular ? child.stone.stoneType : StoneType.BLUE).name;

    public override void updateChild(Explosion child, int index) => child.addDelaySec(WHOLE);

    protected virtual void showExplosionEffect(Explosion explosion)
    {
        playSound(Sounds.SUPER_STONE);
        showEffect(StoneAssets.BOOSTER_LOLLIPOP + _color, _lollipop.getPivot(), 0);
        foreach (var child in explosion.explosions) flashAt(child, createExplosionCallback(child));
        Delayed.call1(BEFORE_UPDATE, updateStones, explosion.explosions.Select(static child => child.stone).ToList());
    }

    public virtual Action createExplosionCallback(Explosion child) => () => showHit(child);

    protected void flashAt(Explosion target, Action onArrived) => showExplosionClip(target.posX, target.posY,
        StoneAssets.STONE_SUPER_FLASH + _color, onArrived, new TweenFlash(), pointFrom: _lollipop.getPivot(), layer: 0);

    public virtual void updateStones(List<GameStone> stones) => _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_STONES, stones));
}

/// <summary>The lollipop sets a super stone off, which clears the board from there to its edges.</summary>
public class EffectLollipopSuper : EffectLollipop
{
    const float FLASH = 1.8f;
    const float DELAY_FACTOR = 0.1f;

    public override void updateChild(Explosion child, int index) =>
        child.addDelaySec((float)(DELAY_FACTOR * _explosion.getDistance(child)) + FLASH + WHOLE);

    protected override void showExplosionEffect(Explosion explosion)
    {
        showEffect(StoneAssets.BOOSTER_LOLLIPOP + _color, _lollipop.getPivot(), 0);
        flashAt(explosion, explosionCallback);
    }

    public virtual void explosionCallback()
    {
        showExplosionFromExplosion(StoneAssets.DOUBLE_SUPER_GEM_EXPLOSION);
        playSound(Sounds.SUPER_STONE);
    }
}
