namespace pellatrove.locale;

/// <summary>The texts of the game in the player's language.</summary>
[NotBuiltYet]
public static class T
{
    public static string domainText(string domain, string id) => id;
}
