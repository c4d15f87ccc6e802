using pellatrove.misc;
using quorlin;
using quorlin.display;
using rigwell.core;
using rigwell.utils;

namespace pellatrove.graphics.pools;

/// <summary>An armature that is lent out. Disposing of it gives it back.</summary>
public class ArmaturePoolObject : Sprite
{
    /// <summary>Its own for its whole life.</summary>
    public IArmature armature;

    /// <summary>The asset id, by which the pool keeps it.</summary>
    public string key;

    public string defaultAnimation;

    /// <summary>Waits in the pool. Whoever gives it back twice must not have it lent to two.</summary>
    internal bool isIdle;

    protected bool _inJuggler;

    public ArmaturePoolObject(string pKey, IArmature pArmature, string pDefaultAnimation)
    {
        (key, armature, defaultAnimation) = (pKey, pArmature, pDefaultAnimation);
        name = pKey;
        addChild(display);
    }

    DisplayObject display => (DisplayObject)armature.display;

    /// <param name="loop">Without end, whatever the animation itself says.</param>
    /// <returns>How long one round lasts, in seconds.</returns>
    public virtual float play(string animationName, bool loop)
    {
        // Who had it before may have shown the display elsewhere.
        addChild(display);
        armature.animation.gotoAndPlay(animationName, 0, -1, loop ? 0 : ConstValues.PLAY_TIME_DEFAULT);
        armature.animation.playFromStart();
        if (!_inJuggler && Quorlin.current is { } current)
        {
            current.juggler.add(armature);
            _inJuggler = true;
        }
        return armature.animation.animationState.realTotalTime;
    }

    /// <summary>Takes it off the screen, and makes it look as it did at first.</summary>
    public virtual void clean()
    {
        removeFromParent();
        if (_inJuggler)
            Quorlin.current?.juggler.remove(armature);
        _inJuggler = false;
        this.renew();
    }

    /// <summary>Nobody who had it hears of the armature any more.</summary>
    public virtual void returnToPool()
    {
        E.unTrigger(armature);
        display.removeFromParent();
        display.renew();
        clean();
        ArmaturePool.putToPool(key, this);
    }

    public override void dispose() => returnToPool();
}
