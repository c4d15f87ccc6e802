using vantex.geom;

namespace pellatrove.graphics.layers.border;

/// <summary>A piece of the frame in its place.</summary>
/// <param name="posX">The column of the place that the piece faces, as posY is its row.</param>
/// <param name="x">The centre, as y.</param>
public class DrawBorderElementData(
    string key, int posX, int posY, BorderElementConfig cfg, float x, float y, Rectangle drawRect, float rotation)
{
    public string key = key;
    public int posX = posX;
    public int posY = posY;
    public BorderElementConfig cfg = cfg;
    public float x = x;
    public float y = y;
    public float rotation = rotation;

    /// <summary>What the piece covers where its neighbours are out of sight.</summary>
    public Rectangle normalDrawRect = drawRect;

    /// <summary>What it covers without the corners beside it.</summary>
    public Rectangle clippedDrawRect = drawRect;

    /// <summary>The piece is seen when one of these points is.</summary>
    public readonly List<Point> pointsToCheck = [];

    public bool drawAtBack;
}
