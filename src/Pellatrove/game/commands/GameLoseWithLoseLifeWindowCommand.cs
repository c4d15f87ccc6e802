using pellatrove.windows.dialogManager.dialogWindowParams;

namespace pellatrove.game.commands;

/// <summary>For games in which a lost level costs a life, which a dialog of its own shows first.</summary>
public class GameLoseWithLoseLifeWindowCommand : GameLoseCommand
{
    const string DIALOG = "LooseLifeTemplate";

    public override void showLooseDialog() =>
        _dialogManager.createWindow(DIALOG, new LooseLifeWindowParams(_state.getLifeLoseDialogName(), createParams()));
}
