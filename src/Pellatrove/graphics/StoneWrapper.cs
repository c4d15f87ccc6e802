using quorlin.display;

namespace pellatrove.graphics;

/// <summary>The picture of one stone on the board.</summary>
[NotBuiltYet]
public class StoneWrapper : Sprite
{
    public virtual void playOnceAnimation()
    {
    }
}
