using vantex.geom;

namespace pellatrove.graphics;

/// <summary>One of the places at which an animation is seen.</summary>
public class EffectMultipointDrawData
{
    public Matrix transformMatrix = new();
    public Matrix invertTransformMatrix;

    /// <param name="rotation">In radians.</param>
    public EffectMultipointDrawData(Point position, double rotation, double scaleX, double scaleY)
    {
        transformMatrix.scale((float)scaleX, (float)scaleY);
        transformMatrix.rotate((float)rotation);
        transformMatrix.translate(position.x, position.y);
        invertTransformMatrix = transformMatrix.clone().invert();
    }
}
