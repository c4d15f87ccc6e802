using rigwell.core;
using rigwell.objects;
using vantex.geom;

namespace rigwell.fast;

/// <summary>Shows one of several displays on a bone.</summary>
[NotBuiltYet]
public abstract class FastSlot : ISlotCacheGenerator
{
    public virtual string name => "";
    public virtual DBTransform global => new();
    public virtual Matrix globalTransformMatrix => new();
    public virtual bool colorChanged => false;
    public virtual ColorTransformLite colorTransform => new();
    public virtual int displayIndex => -1;
}
