using System;
using pellatrove.game;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pollywink.windows;
using quenby.windows.dialogManager;
using quenby.windows.mapMenuDialog;

namespace pollywink.sibling;

/// <summary>Adds the sibling's dialogs to this game's.</summary>
public class SiblingDialogManager : PollywinkDialogManager
{
    public override void initHelper() => _quorlinHelper = new Helper(this);

    /// <summary>The map's menu slides by itself.</summary>
    public override void createOpenTween(IDialogWindow pDialog, Action pCompleteCallback)
    {
        if (pDialog is QuenbyMapMenuDialog menu) Delayed.call0(menu.playOpenTween(), pCompleteCallback);
        else base.createOpenTween(pDialog, pCompleteCallback);
    }

    public override void createCloseTween(IDialogWindow pDialog, Action pCompleteCallback)
    {
        if (pDialog is QuenbyMapMenuDialog menu) Delayed.call0(menu.playCloseTween(), pCompleteCallback);
        else base.createCloseTween(pDialog, pCompleteCallback);
    }

    class Helper(DialogManager manager) : PollywinkQuorlinDialogManagerHelper(manager)
    {
        public override void registerDialogs()
        {
            base.registerDialogs();
            registerDialog(QuenbyDialogList.MAP_MENU_DIALOG, typeof(QuenbyMapMenuDialog));
        }
    }
}
