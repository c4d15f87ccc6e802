using quorlin.textures;

namespace pellatrove.graphics;

/// <summary>The friends' pictures that milk stones show.</summary>
[NotBuiltYet]
public class StoneFriendManager
{
    public virtual void reset()
    {
    }

    public virtual QuorlinTexture? generateFriend() => null;
}
