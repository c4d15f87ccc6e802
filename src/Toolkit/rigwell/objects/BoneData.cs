namespace rigwell.objects;

/// <summary>A bone at rest.</summary>
public class BoneData
{
    public string name = "";

    /// <summary>None for a root bone.</summary>
    public string? parent;

    public float length;

    /// <summary>Seen from the armature. Only files with global transforms have it.</summary>
    public DBTransform global = new();

    /// <summary>Seen from the parent.</summary>
    public DBTransform transform = new();

    public bool inheritScale;
    public bool inheritRotation = true;
}
