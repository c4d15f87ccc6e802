using vantex.geom;

namespace rigwell.objects;

/// <summary>Something that a slot can show: a picture of the atlas or a whole armature.</summary>
public class DisplayData
{
    public const string ARMATURE = "armature";
    public const string IMAGE = "image";

    /// <summary>The picture's or the armature's.</summary>
    public string name = "";

    public string? slotName;

    /// <summary><see cref="ARMATURE"/> or <see cref="IMAGE"/>.</summary>
    public string? type;

    /// <summary>Its place in the slot.</summary>
    public DBTransform transform = new();

    public Point pivot = new(0, 0);
}
