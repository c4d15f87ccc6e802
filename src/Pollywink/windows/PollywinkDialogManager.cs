using System;
using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using quorlin.display;

namespace pollywink.windows;

/// <summary>This game's dialogs, which spring open and shrink when they close.</summary>
public class PollywinkDialogManager : DialogManager
{
    public const double SCALE_FROM = 0.7;

    /// <summary>Seconds.</summary>
    public const double DURATION_OPEN = 0.4, DURATION_CLOSE = 0.3;

    const float ALPHA_FROM = 0.2f;

    public override void initHelper() => _quorlinHelper = new PollywinkQuorlinDialogManagerHelper(this);

    public override void createOpenTween(IDialogWindow pDialog, Action pCompleteCallback)
    {
        var canvas = getCanvasToTween(pDialog);
        var scale = canvas.scaleX;
        canvas.scaleX = canvas.scaleY = (float)SCALE_FROM;
        canvas.alpha = ALPHA_FROM;
        tween(canvas, (float)DURATION_OPEN, scale, 1, Back.easeOut, pCompleteCallback);
    }

    public override void createCloseTween(IDialogWindow pDialog, Action pCompleteCallback)
    {
        var canvas = getCanvasToTween(pDialog);
        TweenLite.killTweensOf(canvas);
        tween(canvas, (float)DURATION_CLOSE, (float)SCALE_FROM, ALPHA_FROM, Back.easeIn, pCompleteCallback);
    }

    /// <summary>What the dialog shows, without its friends' panel; all of it when the layout has no such part.</summary>
    public virtual DisplayObject getCanvasToTween(IDialogWindow dialog) =>
        ((DialogWindowQuorlin)dialog).getElement("PopupCanvas") ?? dialog.getDialogContainer();

    static void tween(DisplayObject canvas, float seconds, float scale, float alpha, int ease, Action onComplete) =>
        TweenLite.to(canvas, seconds, new TweenLiteVars().scale(scale).prop("alpha", alpha).ease(ease).onComplete(onComplete));
}
