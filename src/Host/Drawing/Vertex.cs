using System.Runtime.InteropServices;

namespace Platform;

/// <summary>A corner as the shaders read it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct Vertex
{
    public const int Size = 28;

    public Vec2 Place;
    public Vec2 Uv;

    /// <summary>Premultiplied. A colour that is added to what lies below has alpha 0.</summary>
    public Rgba8 Colour;

    public Traits Traits;

    /// <summary>Where this corner's text record begins.</summary>
    public int Record;
}

/// <summary>What a picture's pixel goes through, each 0 or 1 but for the slot.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
record struct Traits
{
    /// <summary>Which of the batch's pictures is shown.</summary>
    public byte Slot;

    /// <summary>No picture: the colour alone.</summary>
    public byte Plain;

    /// <summary>The picture's colours aren't premultiplied yet.</summary>
    public byte Straight;

    /// <summary>Covers what lies below even where the picture is transparent.</summary>
    public byte Opaque;

    /// <summary>The smallest program for one picture, or none, that minds them.</summary>
    public readonly DrawProgram Program => this switch
    {
        { Plain: 1, Opaque: 0 } => DrawProgram.Colour,
        { Plain: 0, Straight: 0, Opaque: 0 } => DrawProgram.Picture,
        _ => DrawProgram.TraitedPicture,
    };
}
