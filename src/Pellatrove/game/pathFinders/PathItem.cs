namespace pellatrove.game.pathFinders;

/// <summary>One station of the way on which a stone is shown to move.</summary>
public class PathItem(int posX, int posY, bool visible)
{
    public int posX = posX;
    public int posY = posY;
    public int inX;
    public int inY;
    public float x;
    public float y;
    public bool visible = visible;
    public float timeStart;
    public float duration;
    public bool resetSpeed;
    public string? ease;
    public bool teleport;
    public Direction? teleportInDirection;
    public Direction? teleportOutDirection;
}
