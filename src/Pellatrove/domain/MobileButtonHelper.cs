using dorrel.console;

namespace pellatrove.domain;

/// <summary>Brings the back key to the open dialog, or else to the screen.</summary>
public static class MobileButtonHelper
{
    public static void escapeButtonClicked()
    {
        Cc.log("Back button click");
        var repository = Repository.getInstance();
        var handled = repository.dialogManager?.onEscapeButtonClicked() == true;
        if (!handled && repository.stateManager?.currentState is { active: true } screen) screen.onEscapeButtonClicked();
    }
}
