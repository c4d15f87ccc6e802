using pellatrove.quorlin.animation;

namespace quenby.ui.granny;

/// <summary>An animation that tells when it is nearly over.</summary>
public class GrannyComixRigwellAnimation : RigwellAnimationClip
{
    protected Action? _callback;
    protected float _timeFromEndSeconds;

    /// <summary>Calls once, so many seconds before the end.</summary>
    public virtual void setCallbackOnTime(Action? callback, float timeFromEndSeconds) =>
        (_callback, _timeFromEndSeconds) = (callback, timeFromEndSeconds);

    public override void advanceTime(float time)
    {
        base.advanceTime(time);
        if (_callback is not { } callback || currentTime < totalTime - _timeFromEndSeconds) return;

        _callback = null;
        callback();
    }
}
