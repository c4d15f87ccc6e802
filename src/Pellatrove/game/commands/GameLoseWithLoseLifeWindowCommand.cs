using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.game.commands;

/// <summary>For games in which a lost level costs a life, which a dialog of its own shows first.</summary>
public class GameLoseWithLoseLifeWindowCommand : GameLoseCommand
{
    public override void showLooseDialog() => _dialogManager.createWindow(
        DialogList.LOOSE_LIFE_DIALOG, new LooseLifeWindowParams(_state.getLifeLoseDialogName(), createParams()));
}
