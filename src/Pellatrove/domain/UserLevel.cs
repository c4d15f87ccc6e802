namespace pellatrove.domain;

/// <summary>What the player has reached in a level.</summary>
[NotBuiltYet]
public class UserLevel
{
    public int star { get; set; }
}
