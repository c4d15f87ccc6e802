using corvant;
using corvant.data;
using pellatrove.graphics.gfx;
using pellatrove.sound;

namespace pollywink.graphics.gfx;

/// <summary>The wind-up mouse, which all travelling stones of this game are.</summary>
public class PollywinkMotionGfx : MotionGfx
{
    /// <summary>Seconds in which it turns round.</summary>
    const float TURN = 0.12f;

    protected bool _exploded;

    public override bool updateByLevel => true;

    /// <summary>At its finish something else shows how it ends.</summary>
    public override bool hasExplodeAnimation() => !_exploded;

    public override void explode() => _exploded = true;

    public override void setEffect(string effectName)
    {
    }

    /// <summary>It is drawn from one side only, and looks where it went last.</summary>
    public override void gotoAndPlay(string animationName)
    {
        if (animationName.Contains("_left")) face(-1);
        else if (animationName.Contains("_right")) face(1);
        base.gotoAndPlay(animationName);
    }

    void face(float side)
    {
        if (_display != null && _display.scaleX != side) TweenLite.to(_display, TURN, new TweenLiteVars().prop("scaleX", side));
    }

    public override void playCollectSound()
    {
        playOnArrival(_playedEat ? Sounds.MOTION_MOVE_ADD : _levelChange < 2 ? Sounds.MOTION_MOVE_SINGLE : Sounds.MOTION_MOVE_MULTI);
        _playedEat = true;
    }

    public override void playBlockerSound() => playSound(Sounds.MOTION_BLOCKER);

    public override IStoneGfx? clone() => cloneInto(new PollywinkMotionGfx());
}
