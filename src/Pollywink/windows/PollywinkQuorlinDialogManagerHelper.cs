using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.errorDialog;

namespace pollywink.windows;

/// <summary>Says which dialogs this game has.</summary>
public class PollywinkQuorlinDialogManagerHelper(DialogManager manager) : DialogManagerHelper(manager)
{
    public override void registerDialogs()
    {
        registerDialog(DialogList.POPUP_GAME_UPDATE, typeof(PollywinkPopupGameUpdate));
        registerDialog(DialogList.GAME_START, typeof(PollywinkLevelStartDialog));
        registerDialog(DialogList.GAME_PAUSE, typeof(PollywinkGamePauseDialog));
        registerDialog(DialogList.ERROR, typeof(ErrorDialog));
        registerDialog(DialogList.GAME_WIN, typeof(PollywinkLevelWinDialog));
        registerDialog(DialogList.BEST_RESULT_DIALOG, typeof(PollywinkBestResultDialog));

        // Hard levels and fights look no different.
        registerDialog(DialogList.GAME_START_BOSS, typeof(PollywinkLevelStartDialog));
        registerDialog(DialogList.GAME_START_HARD, typeof(PollywinkLevelStartDialog));
        registerDialog(DialogList.GAME_WIN_BOSS, typeof(PollywinkLevelWinDialog));
        registerDialog(DialogList.GAME_WIN_HARD, typeof(PollywinkLevelWinDialog));

        registerDialog(DialogList.ALERT_DIALOG, typeof(AlertDialog));
    }
}
