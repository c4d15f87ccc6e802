using corvant;
using corvant.data;
using quorlin.display;

namespace pellatrove.windows.dialogManager.blocker;

/// <summary>A veil that comes with the first of its users and goes with the last.</summary>
public class BlockerLayerAlpha(BlockerManager manager, uint color, float alpha) : BlockerLayerBase(manager)
{
    /// <summary>Seconds.</summary>
    const float APPEAR = 0.4f, DISAPPEAR = 0.2f;

    protected readonly uint _color = color;
    protected readonly float _alpha = alpha;
    protected int _useCount;

    protected override DisplayObject createBack() => new Quad(64, 64, _color) { name = "dialogModalBackAlpha", alpha = 0 };

    public virtual void incrementUseCount() => _useCount++;

    public virtual void playAppear()
    {
        TweenLite.killTweensOf(_background);
        fade(APPEAR, _alpha, null);
    }

    public virtual void playDiappear(Action onComplete)
    {
        TweenLite.killTweensOf(_background);
        if (_background!.alpha == 0) onComplete();
        else fade(DISAPPEAR, 0, onComplete);
    }

    public override bool isRemovableLayer() => false;

    public override void destroy()
    {
        if (_destroyed) return;

        _useCount--;
        // Below it, when all were unlocked while a dialog still closed.
        if (_useCount <= 0) playDiappear(destroyAlphaLayer);
    }

    public virtual void destroyAlphaLayer()
    {
        _manager.resetCurrentVisibleBlocker();
        base.destroy();
    }

    void fade(float seconds, float target, Action? onComplete)
    {
        var vars = new TweenLiteVars().prop("alpha", target);
        if (onComplete != null) vars.onComplete(onComplete);
        TweenLite.to(_background!, seconds, vars);
    }

    public override void dispose()
    {
        TweenLite.killTweensOf(_background);
        base.dispose();
    }
}
