using pellatrove.game;
using pellatrove.game.pathFinders;
using quorlin.display;

namespace pellatrove.graphics;

/// <summary>The picture of one stone on the board.</summary>
[NotBuiltYet]
public class StoneWrapper : Sprite
{
    public virtual GameStone? stone { get; protected set; }

    /// <summary>Written from 0 to 1 while the stone passes a teleport.</summary>
    public virtual float teleportEffect { get => 0; set { } }

    /// <summary>Leaves a double in the entrance and jumps to the exit.</summary>
    public virtual void createFakeTeleportView(PathItem target, bool clipped)
    {
    }

    public virtual void completeTeleportEffect()
    {
    }

    public virtual void updateMirrored()
    {
    }

    /// <summary>Shows or hides the stone with its coverings.</summary>
    public virtual void setVisibleEx(bool isVisible)
    {
    }

    public virtual void playOnceAnimation()
    {
    }
}
