namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that presents a new booster.</summary>
public class BoosterUnlockWindowParams(string boosterName, int count) : DialogWindowParams
{
    public string boosterName = boosterName;
    public int count = count;
}
