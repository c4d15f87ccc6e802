namespace pellatrove.game.requirements;

/// <summary>One goal of a level.</summary>
[NotBuiltYet]
public class LevelRequirement
{
    public string? type;
    public string? subType;
    public string? stone;
    public int count;
    public int queue;

    public virtual string? getType() => type;
}
