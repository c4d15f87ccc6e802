using pellatrove.graphics.layers;
using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Where a view was before its cell began to move.</summary>
/// <param name="inRevert">The view returns to this place at the end, because its layer then draws it anew.</param>
/// <param name="inRotate">The view turns with its cell.</param>
public class ViewPoint(float inX, float inY, bool inRevert, bool inRotate = false) : Point(inX, inY)
{
    /// <summary>The distance from the corner of the cell, in pixels.</summary>
    public int dX;

    /// <inheritdoc cref="dX"/>
    public int dY;

    /// <summary>The view's own rotation.</summary>
    public float dRotation;

    public bool revert = inRevert;
    public bool rotate = inRotate;
    public BaseCellLayer? layer;
    public DisplayObjectContainer? parent;
    public int childIndex;
}
