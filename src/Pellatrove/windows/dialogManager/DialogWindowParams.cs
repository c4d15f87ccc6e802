namespace pellatrove.windows.dialogManager;

/// <summary>What a dialog has to show, and whom it answers.</summary>
/// <param name="callback">Called when the dialog has finished.</param>
public record DialogWindowParams(Action? callback = null)
{
    public string? title;
    public string? message;
}
