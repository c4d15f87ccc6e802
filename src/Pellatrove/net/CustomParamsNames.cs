namespace pellatrove.net;

/// <summary>The groups of the player's values that the server can be asked for.</summary>
public static class CustomParamsNames
{
    public const string BOOSTERS = "boosters";
    public const string LIVES = "lives";
}
