namespace pellatrove.net.methodsParams;

/// <summary>What the call sends that begins a level.</summary>
public class LevelBeginParams : MethodParams
{
    /// <summary>Opens the level if the player hasn't come so far.</summary>
    public bool addLevel;

    /// <summary>Asks for the text of the level.</summary>
    public bool sendLevel;
}
