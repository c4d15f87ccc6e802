using quorlin.textures;

namespace quorlin.display;

/// <summary>A stamp for a <see cref="QuadBatch"/>: an image that is only ever copied, so moving it moves no node.</summary>
public class QImage(QuorlinTexture texture) : Image(texture)
{
    public override float x { get; set; }
    public override float y { get; set; }
    public override float rotation { get; set; }
    public override float scaleX { get; set; } = 1;
    public override float scaleY { get; set; } = 1;

    public override float width
    {
        get => _nativeWidth * scaleX;
        set => scaleX = value / _nativeWidth;
    }

    public override float height
    {
        get => _nativeHeight * scaleY;
        set => scaleY = value / _nativeHeight;
    }

    /// <summary>Choosing the bottom right corner applies both.</summary>
    public override void setTexCoordsTo(int vertex, float u, float v)
    {
        base.setTexCoordsTo(vertex, u, v);
        if (vertex == 3)
            applyUVChanges();
    }
}
