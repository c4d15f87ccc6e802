namespace quorlin.display;

/// <summary>The supply of mesh quads. They have no texture yet: call <see cref="MeshDisplay.setTexture"/>.</summary>
public class MeshDisplayPool : DisplayPool<MeshDisplay>
{
    public static MeshDisplayPool? instance;

    public override void Woken() => instance = this;
}
