namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that offers a newer version of the game.</summary>
public class GameUpdateParams : DialogWindowParams
{
    public string? type;

    /// <summary>The game can't go on without it.</summary>
    public bool forceUpdate;
    public string? updateBtnText;
}
