/*
 * Connects a slot to an object in the engine's display tree. updateDisplay picks the object that
 * the other methods work on; when it is none, or no DisplayObject, they leave the tree alone. The
 * base class calls place when the matrix has changed and tint when a colour is set, except while a
 * record is made.
 */
using quorlin.display;

namespace rigwell.engine;

/// <summary>Shows images, other armatures and whatever views put in their place.</summary>
public class EngineFastSlot : DisplaySlot
{
    protected DisplayObject? _engineDisplay;

    public override void updateDisplay(object? display)
    {
        base.updateDisplay(display);
        _engineDisplay = display as DisplayObject;
    }

    public override int getDisplayIndex() =>
        _engineDisplay?.parent is { } parent ? parent.getChildIndex(_engineDisplay) : -1;

    public override void addDisplayToContainer(object container, int index)
    {
        if (_engineDisplay == null || container is not DisplayObjectContainer parent)
            return;
        if (_engineDisplay.parent != parent)
            parent.addChild(_engineDisplay);
        // Checked after the child is in, so that it counts too: with 3 children, an index of -1 or
        // 3 becomes 2, the last place.
        if (index < 0 || index >= parent.numChildren)
            index = parent.numChildren - 1;
        if (parent.getChildAt(index) != _engineDisplay)
            parent.setChildIndex(_engineDisplay, index);
        updateDisplayVisible(true);
    }

    /// <remarks>A view may hide what it has put into the slot.</remarks>
    public override void updateDisplayVisible(bool visible)
    {
        // Writes to the scene node and only reads the display's own visible, so the view's choice
        // is still known when the slot is shown again.
        if (_engineDisplay != null)
            _engineDisplay.sceneNode.Shown = visible && _engineDisplay.visible;
    }

    public override void updateDisplayBlendMode(string? blendMode)
    {
        // Without a blend mode the display keeps the one it has.
        if (!_cacheGeneratorMode && _engineDisplay != null && blendMode != null)
            _engineDisplay.blendMode = blendMode;
    }

    public override void dispose()
    {
        base.dispose();
        _engineDisplay = null;
    }

    protected override void place()
    {
        if (_engineDisplay != null)
            _engineDisplay.transformationMatrix = _shownMatrix;
    }

    protected override void tint()
    {
        if (_engineDisplay == null)
            return;
        _engineDisplay.alpha = _colorTransform.alphaMultiplier;
        // Other kinds of display take only the alpha.
        if (_engineDisplay is Quad quad)
            quad.color = (uint)_colorTransform.color;
    }
}
