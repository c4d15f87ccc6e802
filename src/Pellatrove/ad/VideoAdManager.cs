namespace pellatrove.ad;

/// <summary>Shows films for which the player gets something.</summary>
[NotBuiltYet]
public class VideoAdManager
{
    public virtual void destroy() { }
}
