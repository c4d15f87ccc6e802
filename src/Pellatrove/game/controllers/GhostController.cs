namespace pellatrove.game.controllers;

/// <summary>Ghosts that fly over the board.</summary>
[NotBuiltYet]
public class GhostController : MechanicToCome
{
    public virtual void startLevelPlaceGhosts()
    {
    }
}
