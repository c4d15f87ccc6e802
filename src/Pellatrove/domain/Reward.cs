namespace pellatrove.domain;

/// <summary>Something that the player gets, and how much of it.</summary>
[NotBuiltYet]
public class Reward
{
    public string? name;
    public int count;

    /// <summary>For a reward of more moves.</summary>
    public int movesCount;
}
