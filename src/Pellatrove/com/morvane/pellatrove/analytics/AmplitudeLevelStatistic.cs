namespace com.morvane.pellatrove.analytics;

/// <summary>The report of one level.</summary>
[NotBuiltYet]
public class AmplitudeLevelStatistic
{
    /// <summary>A film for this offer was seen to the end.</summary>
    public virtual void setVideoShow(string lotId) { }

    /// <param name="goal">How near the player is to the goals, from 0 to 1. So with the next one.</param>
    public virtual void boosterBuy(string boosterId, int coins, double goal) { }

    public virtual void boosterUse(string boosterId, double goal) { }
}
