using rigwell.objects;
using rigwell.textures;

namespace rigwell.factories;

/// <summary>What a factory has found to build an armature from.</summary>
public class BuildArmatureDataPackage
{
    /// <summary>The name that the skeleton is kept under.</summary>
    public string? rigwellDataName;

    public RigwellData? rigwellData;
    public ArmatureData? armatureData;
    public ITextureAtlas? textureAtlas;
}
