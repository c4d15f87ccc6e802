using System.Collections.Generic;
using Platform;

namespace quorlin.display;

/// <summary>Scratch space in which displays put their meshes together. Valid until the next one does.</summary>
public static class Helpers
{
    public static readonly List<Vec3> mVertsHelper = [];
    public static readonly List<Vec2> mUvsHelper = [];
    public static readonly List<int> mTrisHelper = [];
    public static readonly List<Rgba8> mColor32Helper = [];
    public static readonly PaintValues mPropertyBlock = new();
}
