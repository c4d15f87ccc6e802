using System;
using pellatrove.domain.tutorial;
using pellatrove.game;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>Draws nothing yet. Messages that close by themselves do so.</summary>
[NotBuiltYet]
public class TutorialView : Sprite, ITutorialView
{
    Action? _onClose;

    public virtual void showDialog(
        string text, TutorialActionDialogData dialogData, DisplayObject? target, Action? onButtonClick = null)
    {
        _onClose = onButtonClick;
        if (dialogData.timeoutMs > 0) Delayed.call0(dialogData.timeoutMs / 1000f, close);
    }

    public virtual void hideDialog(Action? callback = null)
    {
        Delayed.killCallsTo(close);
        callback?.Invoke();
    }

    public virtual void drawCircleBlocker(DisplayObject sprite, double x, double y, double radius, string? handDirection = null) { }
    public virtual void drawBlocker(float alpha = 0.5f) { }
    public virtual void hideBlocker(Action? callback = null, bool animate = true) => callback?.Invoke();
    public virtual bool isLastTimeTimeOut() => true;
    public virtual bool hitBlocker(Point globalPoint) => false;

    void close() => _onClose?.Invoke();
}
