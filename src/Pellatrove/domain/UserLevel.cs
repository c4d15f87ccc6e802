namespace pellatrove.domain;

/// <summary>What the player has reached in a level.</summary>
[NotBuiltYet]
public class UserLevel
{
    public string? name { get; set; }
    public int star { get; set; }

    /// <summary>How often the player has won it, and how often lost it since.</summary>
    public int completedCnt { get; set; }
    public int loseStreak { get; set; }

    /// <summary>How much boosters have made the level easier; -1 for not at all.</summary>
    public int indexByBoosters { get; set; } = -1;
}
