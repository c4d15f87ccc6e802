using System.Runtime.CompilerServices;

namespace Platform;

/// <summary>Triangles that one draw call can draw.</summary>
struct Batch
{
    public const int MaxPictures = 4;

    public DrawProgram Program;
    public Stencil Stencil;
    public byte MaskId;
    public Blend Blend;

    /// <summary>Whether anything of what lies below shows through.</summary>
    public bool Blends;

    public byte Source, Destination;
    public int PictureCount;
    public Slots Pictures;
    public int FirstIndex, IndexCount;

    /// <summary>Around everything that is drawn.</summary>
    public Box Place;

    /// <summary>The first of a chain that leads through all <see cref="Stroke"/>s backwards.</summary>
    public int LastStroke;

    /// <summary>Pixels that are drawn, counted as often as they are drawn over.</summary>
    public float Area;

    [InlineArray(MaxPictures)]
    public struct Slots
    {
        Picture? _first;
    }
}
