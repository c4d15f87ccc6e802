using pellatrove.graphics.pools;
using quorlin.display;
using vantex.errors;

namespace pellatrove.graphics;

/// <summary>One animation that is seen at several places, and nowhere else.</summary>
public class EffectMultipointAnimation : EffectAnimation
{
    protected readonly List<EffectMultipointDrawData> _emitPoint = [];
    readonly List<MeshCopy> _copies = [];
    readonly MeshSprite _mesh;

    public EffectMultipointAnimation(ArmaturePoolObject pArmature, string pAnimationId) : base(pArmature, pAnimationId)
    {
        _mesh = armature.display as MeshSprite ?? throw new Error("Multipoint animation suppors only mesh armatures");
        _mesh.visible = false;
    }

    /// <summary>The animation turns with the point, but keeps its size.</summary>
    public void addRenderPoint(EffectMultipointDrawData point)
    {
        _emitPoint.Add(point);
        var place = point.transformMatrix;
        var copy = new MeshCopy(_mesh) { x = place.tx, y = place.ty, rotation = MathF.Atan2(place.b, place.a) };
        _copies.Add(copy);
        addChild(copy);
    }

    public void clear()
    {
        _emitPoint.Clear();
        foreach (var copy in _copies) copy.removeFromParent(dispose: true);
        _copies.Clear();
    }
}
