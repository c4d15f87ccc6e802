using System;
using corvant;
using corvant.data;
using pellatrove.domain.tutorial;
using pellatrove.tutorial.drowers;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>Draws a lesson: the dimmed screen and above it whoever speaks. What lessons in levels need is still missing.</summary>
[NotBuiltYet]
public class TutorialView : Sprite, ITutorialView
{
    const float FADING = 0.5f;

    protected readonly TutorialViewBlocker _viewBlocker = new();
    protected readonly ITutorialMessage _dialog;

    /// <summary>What dims the screen now.</summary>
    protected DrowerBase? _save;

    public TutorialView(ITutorialMessage dialog)
    {
        _dialog = dialog;
        _dialog.viewBlocker = _viewBlocker;
        addChild(_viewBlocker);
        addChild((DisplayObject)dialog);
    }

    public virtual void showDialog(
        string text, TutorialActionDialogData dialogData, DisplayObject? target, Action? onButtonClick = null)
    {
        _dialog.show(text, dialogData, target, onButtonClick);
        _dialog.updatePosition();
    }

    public virtual void hideDialog(Action? callback = null)
    {
        _dialog.hide();
        callback?.Invoke();
    }

    public virtual void drawCircleBlocker(DisplayObject sprite, double x, double y, double radius, string? handDirection = null) =>
        draw(new DrawCircle(sprite, (int)x, (int)y, (int)radius));

    public virtual void drawBlocker(float alpha = 0.5f) => draw(new DrawDialogBlocker());

    public virtual void hideBlocker(Action? callback = null, bool animate = true)
    {
        if (animate) fade(0, () => blockerClean(callback));
        else blockerClean(callback);
    }

    public virtual bool isLastTimeTimeOut() => _dialog.isLastTimeTimeOut();

    public virtual bool hitBlocker(Point globalPoint) => false;

    /// <summary>The window has another size, and everything its place.</summary>
    public virtual void resize()
    {
        _dialog.updatePosition();
        _save?.render();
    }

    void draw(DrowerBase drower)
    {
        drower.viewBlocker = _viewBlocker;
        _save = drower;
        _save.render();
        _viewBlocker.alpha = 0;
        fade(1, null);
    }

    void blockerClean(Action? callback)
    {
        _viewBlocker.reset();
        _viewBlocker.alpha = 1;
        _save = null;
        callback?.Invoke();
    }

    void fade(float alpha, Action? onComplete)
    {
        TweenLite.killTweensOf(_viewBlocker);
        var vars = new TweenLiteVars().prop("alpha", alpha);
        TweenLite.to(_viewBlocker, FADING, onComplete == null ? vars : vars.onComplete(onComplete));
    }
}
