namespace pellatrove.ui;

/// <summary>What parts of the interface tell each other over the repository.</summary>
public static class UIEvents
{
    /// <summary>The player wants to leave the level.</summary>
    public const string CLOSE_LEVEL = "closeLevelClick";
}
