using System;
using System.Collections.Generic;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.ui.field.interfaces;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <remarks>This part flies stars between the panels and the board.</remarks>
public partial class EffectsLayer
{
    /// <summary>Pixels a second, and the limits of a flight, in seconds. All count at speed 1.</summary>
    public const double TWEEN_SPEED = 250;
    public const double MIN_TWEEN_TIME = 1;
    public const double MAX_TWEEN_TIME = 1.6;

    [Injected] protected IGameFieldUI _ui;

    /// <summary>The flights that are under way.</summary>
    protected readonly List<BezierAnimator> _currentAnimations = [];

    public virtual TweenLite showStarFromPanel(GameStone stone, double speed, Action? callback) => createStarTween(
        _ui.movesPanel.getStarTargetPoint(), _grid.localToGlobal(_grid.getPoint(stone.posX, stone.posY)), speed, callback);

    /// <summary>Flies what a goal counts to its counter, in games that show it.</summary>
    public virtual void showEffectToPanel(FlyToPanelData data)
    {
    }

    /// <summary>Flies a star in a bow. It is seen from the moment at which its tween starts.</summary>
    /// <param name="startPoint">On the screen, as the target.</param>
    public virtual TweenLite createStarTween(Point startPoint, Point targetPoint, double speed, Action? callback)
    {
        var (start, target) = (overStoneEffects.globalToLocal(startPoint), overStoneEffects.globalToLocal(targetPoint));
        var star = new BezierAnimator(EffectsPool.getFromPool("star", loop: true), [start, getCeterPoint(start, target), target]);
        _currentAnimations.Add(star);
        return TweenLite.to(star, (float)getDuration(star.totalLength, speed), new TweenLiteVars()
            .prop("progress", 1).ease(Sine.easeIn)
            .onStart(() => overStoneEffects.addChild(star.displayObject))
            .onComplete(() => completeStarTween(star, callback)));
    }

    /// <summary>The point that bends the way, each time a little differently.</summary>
    public virtual Point getCeterPoint(Point startPoint, Point targetPoint)
    {
        var angle = MathF.Atan2(startPoint.x - targetPoint.x, startPoint.y - targetPoint.y) + MathF.PI / 4;
        var bend = Point.distance(startPoint, targetPoint) * 0.25f * Utils.randRange(0.7f, 1.2f);
        return new Point(startPoint.x + bend * MathF.Cos(angle), startPoint.y - bend * MathF.Sin(angle));
    }

    public virtual double getDuration(double distance, double speed) =>
        Math.Clamp(distance / TWEEN_SPEED, MIN_TWEEN_TIME, MAX_TWEEN_TIME) / speed;

    void completeStarTween(BezierAnimator star, Action? callback)
    {
        _currentAnimations.Remove(star);
        star.displayObject.dispose();
        callback?.Invoke();
    }

    void stopFlights()
    {
        foreach (var star in _currentAnimations)
        {
            Delayed.killTweensOf(star);
            star.displayObject.dispose();
        }
        _currentAnimations.Clear();
    }
}
