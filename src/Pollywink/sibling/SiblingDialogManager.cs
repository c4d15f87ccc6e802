using pellatrove.game;
using pellatrove.locale;
using pellatrove.windows;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using pollywink.windows;
using quenby.windows.dialogManager;
using quenby.windows.mailbox;
using quenby.windows.mapMenuDialog;

namespace pollywink.sibling;

/// <summary>Adds the sibling's dialogs to this game's.</summary>
class SiblingDialogManager : PollywinkDialogManager
{
    public override void initHelper() => _quorlinHelper = new Helper(this);

    /// <summary>What a letter box still wants takes no dialog of its own.</summary>
    public override void createWindow(string name, DialogWindowParams? param = null, bool top = false)
    {
        if (name != DialogList.NO_STARS_MAILBOX_DIALOG || param is not NoStarsWindowParams stars)
        {
            base.createWindow(name, param, top);
            return;
        }
        var question = new AlertDialogParams
        {
            title = T.domainText("noStarsDialog", "txtTitle"), message = stars.starsProgress, textOk = T.domainText("common", "btnOk"),
        };
        base.createWindow(DialogList.ALERT_DIALOG, question, top);
    }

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
            // Here it is the map that ends, not a cat on the tree.
            _registedDialogs[DialogList.COMING_SOON] = typeof(ComingSoonDialog);

            registerDialog(QuenbyDialogList.MAP_MENU_DIALOG, typeof(QuenbyMapMenuDialog));
            registerDialog(DialogList.MAILBOX_DIALOG, typeof(QuenbyMailBoxDialog));
            registerDialog(DialogList.NO_STARS_DIALOG, typeof(NoStarsDialog));
            registerDialog(DialogList.BONUS_LOC_OPEN_DIALOG, typeof(BonusLocationOpenDialog));
            registerDialog(DialogList.BONUS_LOC_COMPLETE_DIALOG, typeof(BonusLocationCompleteDialog));
        }
    }
}
