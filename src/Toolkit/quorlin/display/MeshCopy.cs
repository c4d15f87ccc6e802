using Platform;
using vantex.geom;

namespace quorlin.display;

/// <summary>Draws at another place what a sprite's mesh shows at the moment.</summary>
public class MeshCopy : DisplayObject
{
    readonly Painter _renderer;

    public MeshCopy(MeshSprite source)
    {
        name = nameof(MeshCopy);
        _renderer = mSceneNode.Add<Painter>();
        _renderer.Mesh = source.getMesh();
        _renderer.Paint = source.getMaterial();
    }

    public override int engineLayer
    {
        set => mLayer = _renderer.Layer = value;
    }

    public override void UpdateDrawIndex() => _renderer.Order = mDrawIndex;

    public override Rectangle getBounds(DisplayObject? targetSpace, Rectangle? resultRect = null) =>
        rendererBoundsToTargetRectabgle(_renderer, targetSpace ?? this, resultRect);
}
