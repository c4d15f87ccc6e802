namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that sells a booster.</summary>
public class BoosterBuyWindowParams(string boosterName) : DialogWindowParams
{
    public string boosterName = boosterName;
}
