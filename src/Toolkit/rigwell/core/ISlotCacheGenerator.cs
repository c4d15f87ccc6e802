using rigwell.objects;
using vantex.geom;

namespace rigwell.core;

/// <summary>A slot whose state is recorded frame by frame.</summary>
public interface ISlotCacheGenerator : ICacheUser
{
    DBTransform global { get; }

    Matrix globalTransformMatrix { get; }

    bool colorChanged { get; }

    ColorTransformLite colorTransform { get; }

    int displayIndex { get; }
}
