using Platform;
using quorlin.display;
using quorlin.text;
using vantex.geom;

namespace quorlin.diagnostics;

/// <summary>Keeps a display object's present state on its node, where a debugger finds it. <see cref="DisplayObject.DEBUG"/> adds it.</summary>
public class DisplayObjectDebugger : Script
{
    /// <summary>To be set by hand: where <see cref="bounds"/> are measured. With none of them it is in the parent.</summary>
    public bool stageBounds, thisBounds, nullBounds;

    public readonly Rectangle bounds = new(0, 0, 0, 0);
    public int drawIndex, layerID;
    public float alpha, realAlpha;
    public byte drawMode, maskId;
    public bool touchable;
    public string? text;

    DisplayObject? _object;

    public override int Turn => Turns.TextWatchers;

    public void setDisplayObject(DisplayObject @object) => _object = @object;

    public override void EachFrame()
    {
        if (_object == null)
            return;
        (drawIndex, layerID, touchable) = (_object.drawIndex, _object.engineLayer, _object.touchable);
        (alpha, realAlpha) = (_object.alpha, _object.mRealAlpha);
        (drawMode, maskId) = (_object.mDrawMode, _object.mMaskId);
        text = (_object as TextField)?.text;
        _object.getBounds(nullBounds ? null : thisBounds ? _object : stageBounds ? _object.stage : _object.parent, bounds);
    }
}
