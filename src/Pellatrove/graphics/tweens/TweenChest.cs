using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.tweens;

/// <summary>What a chest throws: it lies in the chest until that has opened, and grows on its way.</summary>
public class TweenChest : CurvedThrow
{
    /// <summary>Seconds from the start to the arrival.</summary>
    public new const float DURATION = 1.5f;

    /// <summary>Seconds until the chest is open.</summary>
    public new const float WAIT = 0.45f;

    public const float SCALE_FROM = 0.5f;
    public const float SCALE_TO = 0.9f;

    /// <param name="tweenData">Which of its movements the picture shows.</param>
    public override void start(
        DisplayObject target, Point pointFrom, Point pointTo, Action? explosionCallback, object? tweenData = null)
    {
        var thrown = take(target, pointFrom, explosionCallback);
        if (tweenData is string movement) thrown.armature.animation.gotoAndPlay(movement, 0);
        thrown.scaleX = thrown.scaleY = SCALE_FROM;
        thrown.visible = false;
        flyInBow(thrown, pointFrom, pointTo, SCALE_TO, DURATION, WAIT);
    }

    /// <summary>The chest no longer shows it.</summary>
    protected override void leave() => _gfx?.visible = true;
}
