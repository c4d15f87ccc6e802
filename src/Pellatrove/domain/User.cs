namespace pellatrove.domain;

/// <summary>The player's profile.</summary>
[NotBuiltYet]
public class User
{
    /// <summary>None when the player has not come so far.</summary>
    public virtual UserLevel? findLevel(int level) => null;
}
