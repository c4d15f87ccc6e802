namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For the dialog that shows the loss of a life.</summary>
/// <param name="dialogLevelLose">The name of the dialog that follows.</param>
/// <param name="dataLevelLose">What that one shows.</param>
public class LooseLifeWindowParams(string dialogLevelLose, LevelLoseWindowParams dataLevelLose) : DialogWindowParams
{
    public string dialogLevelLose = dialogLevelLose;
    public LevelLoseWindowParams dataLevelLose = dataLevelLose;
}
