using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.locale;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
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

    /// <summary>Where nothing is sold, the player reads in the place of the shop how he earns coins.</summary>
    public override void createWindow(string name, DialogWindowParams? param = null, bool top = false)
    {
        if (name == DialogList.SHOP_COINS && Host.Store is NoStore) base.createWindow(DialogList.ALERT_DIALOG, waysToCoins(param), top);
        else base.createWindow(name, param, top);
    }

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

    static AlertDialogParams waysToCoins(DialogWindowParams? request)
    {
        void end() => (request as ShopCoinsWindowParams)?.onClose?.Invoke(null);
        return new AlertDialogParams { title = text("txtTitle"), message = text("howToEarn"), textOk = text("continue"), onOk = end, onCancel = end };

        static string text(string id) => T.domainText("shopCoinsDialog", id);
    }

    static void tween(DisplayObject canvas, float seconds, float scale, float alpha, int ease, Action onComplete) =>
        TweenLite.to(canvas, seconds, new TweenLiteVars().scale(scale).prop("alpha", alpha).ease(ease).onComplete(onComplete));
}
