namespace pellatrove.ad;

/// <summary>Shows films for which the player gets something.</summary>
[NotBuiltYet]
public class VideoAdManager
{
    /// <summary>A film is ready.</summary>
    public virtual bool isAvaliable => false;

    /// <summary>Only the first call counts.</summary>
    public virtual void initialize() { }

    public virtual void destroy() { }
}
