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

    static readonly Dictionary<int, int[]> _trisCache = [];

    /// <summary>The one array of this length, for the corners of triangles.</summary>
    public static int[] getTrisArry(int size)
    {
        if (!_trisCache.TryGetValue(size, out var indices))
            _trisCache[size] = indices = new int[size];
        return indices;
    }
}
