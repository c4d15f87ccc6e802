namespace com.morvane.pellatrove.analytics;

/// <summary>The report of one level.</summary>
[NotBuiltYet]
public class AmplitudeLevelStatistic
{
    /// <summary>A film for this offer was seen to the end.</summary>
    public virtual void setVideoShow(string lotId) { }
}
