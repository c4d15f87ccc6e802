using pellatrove.graphics.pools;
using quorlin.display;
using quorlin.events;
using rigwell.core;
using rigwell.events;

namespace pellatrove.graphics;

/// <summary>An animation that goes back to its pool by itself when it has ended. Disposing of it sends it back at once.</summary>
public class EffectAnimation : Sprite
{
    /// <summary>What a stone does when it has appeared.</summary>
    const string REST = "rest";

    protected string _id;
    protected ArmaturePoolObject _poolObject;
    protected bool _active;
    protected bool _loop;

    public EffectAnimation(ArmaturePoolObject pArmature, string pAnimationId)
    {
        (_poolObject, _id) = (pArmature, pAnimationId);
        name = pAnimationId;
    }

    /// <summary>How long one round lasts, in seconds.</summary>
    public virtual float totalTime => armature.animation.lastAnimationState.realTotalTime;

    /// <summary>It stays when the animation ends: whoever took it must call <see cref="clean"/>.</summary>
    public virtual bool loop { set => _loop = value; }

    /// <summary>The asset id.</summary>
    public virtual string id => _id;

    public virtual IArmature armature => _poolObject.armature;

    public virtual void play()
    {
        armature.addEventListener(AnimationEvent.COMPLETE, onComplete);
        _poolObject.play(_poolObject.defaultAnimation, false);
        addChild(_poolObject);
        _active = true;
    }

    /// <summary>What was on the board before doesn't appear a second time.</summary>
    public virtual void skipEntrance()
    {
        if (armature.animation.hasAnimation(REST)) armature.animation.gotoAndPlay(REST, 0);
    }

    public virtual void stop() => armature.animation.stop();

    public virtual void onComplete(Event @event)
    {
        if (_active && !_loop)
            clean();
    }

    /// <summary>Takes it off the screen and back to its pool.</summary>
    public virtual void clean()
    {
        removeFromParent();
        if (!_active)
            return;
        armature.removeEventListener(AnimationEvent.COMPLETE, onComplete);
        _poolObject.clean();
        _active = false;
        EffectsPool.putToPool(_id, this);
    }

    public override void dispose() => clean();
}
