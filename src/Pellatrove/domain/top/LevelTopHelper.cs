namespace pellatrove.domain.top;

/// <summary>Ranks the player among friends in a level.</summary>
[NotBuiltYet]
public class LevelTopHelper
{
    /// <summary>Tells it with <see cref="graphics.GameEvent.CURRENT_TOP_UPDATED"/>, now or later.</summary>
    public virtual void makeTopForLevel(int level, int maxCount) { }
}
