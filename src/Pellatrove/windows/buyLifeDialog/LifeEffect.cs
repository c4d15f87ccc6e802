using corvant;
using corvant.data;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.quorlin.animation;
using pellatrove.sound;
using quorlin.display;
using vantex.geom;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>A heart that flies to the player's lives.</summary>
public class LifeEffect
{
    public const string SKELETON_NAME = "LifeEffect";
    public const string BEHAVIOUR_NAME = "LifeEffect";

    protected RigwellAnimationClip? _armatureObj;
    protected DisplayObject _targetFrom, _targetTo;
    protected Point _fromPoint, _toPoint;

    /// <summary>The points lie within the things from which and to which it flies.</summary>
    public virtual void configure(DisplayObject targetFrom, DisplayObject targetTo, float fromX, float fromY, float toX, float toY)
    {
        (_targetFrom, _targetTo) = (targetFrom, targetTo);
        (_fromPoint, _toPoint) = (new Point(fromX, fromY), new Point(toX, toY));
        _armatureObj ??= AssetManager.common?.createRigwellAnimationClip(SKELETON_NAME);
        if (_armatureObj == null) return;

        _armatureObj.touchable = false;
        _armatureObj.gotoAndPlay(BEHAVIOUR_NAME);
        ApplicationLayers.getInstance().accrualEffectsLayer.addChild(_armatureObj);
    }

    /// <param name="delay">How long it flies, in seconds.</param>
    public virtual void animate(float delay, Action? onCompleted)
    {
        if (_armatureObj?.parent is not { } layer)
        {
            onCompleted?.Invoke();
            return;
        }
        var start = layer.globalToLocal(_targetFrom.localToGlobal(_fromPoint));
        var end = layer.globalToLocal(_targetTo.localToGlobal(_toPoint));
        (_armatureObj.x, _armatureObj.y) = (start.x, start.y);
        TweenLite.to(_armatureObj, delay, new TweenLiteVars().prop("x", end.x).prop("y", end.y).onComplete(arrive));

        void arrive()
        {
            Repository.getInstance().soundManager.playSound(Sounds.BUY_HEART);
            onCompleted?.Invoke();
        }
    }

    public virtual void destroy()
    {
        if (_armatureObj == null) return;

        Delayed.killTweensOf(_armatureObj);
        _armatureObj.removeFromParent(dispose: true);
        _armatureObj = null;
    }
}
