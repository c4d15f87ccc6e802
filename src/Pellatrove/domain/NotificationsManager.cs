namespace pellatrove.domain;

/// <summary>Reminds players of the game while they are away.</summary>
[NotBuiltYet]
public static class NotificationsManager
{
    /// <summary>Only the first call counts.</summary>
    public static void initialize() { }
}
