using rigwell.objects;
using vantex.geom;

namespace rigwell.cache;

/// <summary>Where something was in a recorded frame.</summary>
/// <remarks>All armatures that play the record share it: nobody writes to it.</remarks>
public class FrameCache
{
    public DBTransform globalTransform = new();
    public Matrix globalTransformMatrix = new();

    /// <summary>Shares what another frame has.</summary>
    public virtual void copy(FrameCache frameCache) =>
        (globalTransform, globalTransformMatrix) = (frameCache.globalTransform, frameCache.globalTransformMatrix);
}
