/*
 * Connects a slot to a MeshDisplay, one part of a MeshSprite, so that place, order, visibility and
 * colour are set on that part. updateDisplay picks the part, and addDisplayToContainer puts it
 * into the mesh, orders it and switches it on. The base class decides when place and tint are
 * called.
 */
using quorlin.display;

namespace rigwell.engine;

/// <summary>Shows pictures as parts of the one mesh that the armature is.</summary>
public class EngineMeshFastSlot : DisplaySlot
{
    protected MeshDisplay? _meshDisplay;

    public override void updateDisplay(object? display)
    {
        base.updateDisplay(display);
        // Any other kind of display becomes null here, and the methods below then pass over it.
        _meshDisplay = display as MeshDisplay;
    }

    /// <summary>
    /// Gives -1 both without a part and for a part that has no parent yet.
    /// </summary>
    public override int getDisplayIndex() => _meshDisplay?.parent?.getDisplayIndex(_meshDisplay) ?? -1;

    public override void addDisplayToContainer(object container, int index)
    {
        if (_meshDisplay == null || container is not MeshSprite mesh)
            return;
        mesh.add(_meshDisplay);
        mesh.setDisplayIndex(_meshDisplay, index);
        updateDisplayVisible(true);
    }

    public override void updateDisplayVisible(bool visible)
    {
        if (_meshDisplay != null)
            _meshDisplay.active = visible;
    }

    /// <summary>Nothing: the whole mesh is drawn in one way.</summary>
    public override void updateDisplayBlendMode(string? blendMode) { }

    public override void dispose()
    {
        base.dispose();
        _meshDisplay = null;
    }

    protected override void place() => _meshDisplay?.SetMatrix(_shownMatrix);

    protected override void tint()
    {
        var color = _colorTransform;
        _meshDisplay?.setColor(color.redMultiplier, color.greenMultiplier, color.blueMultiplier, color.alphaMultiplier);
    }
}
