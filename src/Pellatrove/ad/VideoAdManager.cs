namespace pellatrove.ad;

/// <summary>Shows films for which the player gets something.</summary>
[NotBuiltYet]
public class VideoAdManager
{
    /// <summary>Only the first call counts.</summary>
    public virtual void initialize() { }

    public virtual void destroy() { }
}
