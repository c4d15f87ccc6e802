using corvant;
using corvant.data;
using pellatrove;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using quorlin;
using quorlin.display;
using vantex.geom;

namespace pollywink.booster;

/// <summary>The cat with the wand: comes up from below the screen, casts its spell, and goes.</summary>
public class Wand : RigwellAnimationClip
{
    public const string ARMATURE = "_longCat";
    public const string STATE_START_ANIMATION = "catMove";
    public const string STATE_EXPLOSION_READY = "explosionReady";
    public const double WAND_HALF_DURATION_SEC = 0.5;

    /// <summary>From the stone to the cat.</summary>
    public const int CAT_DX = -270, CAT_DY = -130;

    /// <summary>Below the screen, it can't be seen any more.</summary>
    const int HEIGHT = 130;

    protected Sprite? _container;
    protected GameStone? _target;
    protected Point _targetPoint = new(0, 0);
    protected TweenLite? _tween;

    public Wand() => touchable = false;

    public virtual Action? explosionReadyCallback { protected get; set; }
    public virtual Action? completeCallback { protected get; set; }

    static DisplayObjectContainer layer => ApplicationLayers.getInstance().accrualEffectsLayer;

    /// <summary>The lower edge of the screen, for a layer that is as large as the board.</summary>
    static float bottom => Repository.getInstance().stageHeight / layer.scaleY;

    /// <param name="point">On the screen.</param>
    public virtual void setTarget(Point point, GameStone stone) => (_targetPoint, _target) = (point, stone);

    public virtual void show()
    {
        var target = layer.globalToLocal(_targetPoint);
        var isLeft = _targetPoint.x < Repository.getInstance().stageWidth / 2f;
        _container = new Sprite { name = "WandContainer", x = target.x, y = bottom, scaleX = isLeft ? -1 : 1 };
        layer.addChild(_container);
        (x, y) = (CAT_DX, CAT_DY);
        _container.addChild(this);
        armature?.animation.gotoAndStop(STATE_START_ANIMATION, 0);
        move(target.y, onTweenShowCatComplete);
        Repository.getInstance().soundManager.playSound(Sounds.CAT_APPEAR);
    }

    public virtual void onTweenShowCatComplete() => gotoAndPlay(STATE_START_ANIMATION, 1, onCatHalfAnimationCompleted);

    public virtual void onCatHalfAnimationCompleted()
    {
        explosionReadyCallback?.Invoke();
        gotoAndPlay(STATE_EXPLOSION_READY, 1, onCatAllAnimationCompleted);
    }

    public virtual void onCatAllAnimationCompleted() => move(bottom + HEIGHT, onTweenHideCatComplete);

    public virtual void onTweenHideCatComplete()
    {
        completeCallback?.Invoke();
        clear();
    }

    public virtual void pause()
    {
        _tween?.pause();
        if (_isInJuggler) Quorlin.current?.juggler.remove(this);
        _isInJuggler = false;
    }

    public virtual void resume()
    {
        _tween?.resume();
        if (!_isInJuggler && armature != null) Quorlin.current?.juggler.add(this);
        _isInJuggler = armature != null;
    }

    public virtual void clear()
    {
        if (_container == null) return;

        var container = _container;
        (_container, _tween) = (null, null);
        TweenLite.killTweensOf(container);
        container.removeFromParent(true);
    }

    void move(float to, Action then) => _tween = _container == null
        ? null
        : TweenLite.to(_container, (float)WAND_HALF_DURATION_SEC, new TweenLiteVars().prop("y", to).onComplete(then));
}
