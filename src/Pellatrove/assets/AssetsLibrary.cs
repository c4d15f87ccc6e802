namespace pellatrove.assets;

/// <summary>The decoded pictures, sounds and skeletons of a pack.</summary>
[NotBuiltYet]
public class AssetsLibrary
{
    public virtual void destroy() { }
}
