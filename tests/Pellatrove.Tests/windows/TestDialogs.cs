using pellatrove.game;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;

namespace pellatrove.windows;

/// <summary>Dialogs that open and close as slowly as the game's, and look no different meanwhile.</summary>
public class TestDialogs : DialogManager
{
    public void add(string name, Type dialog) => _quorlinHelper.registerDialog(name, dialog);

    public override void initHelper() => _quorlinHelper = new DialogManagerHelper(this);

    public override void createOpenTween(IDialogWindow pDialog, Action pCompleteCallback) => Delayed.call0(0.4f, pCompleteCallback);

    public override void createCloseTween(IDialogWindow pDialog, Action pCompleteCallback) => Delayed.call0(0.3f, pCompleteCallback);
}
