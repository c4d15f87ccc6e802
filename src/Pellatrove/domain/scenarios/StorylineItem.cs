namespace pellatrove.domain.scenarios;

/// <summary>A story text tied to a level.</summary>
[NotBuiltYet]
public class StorylineItem
{
    public int level;
    public string? trigger;
}
