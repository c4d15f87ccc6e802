namespace pellatrove.game.data;

/// <summary>The stones around a cell that are hidden while a bonus plays there, and shown again.</summary>
public class StonesVisibleCommandData(int posX, int posY, int radius)
{
    public int posX = posX;
    public int posY = posY;
    public int radius = radius;
}
