using quorlin.display;
using rigwell.fast;
using vantex.geom;

namespace rigwell.engine;

/// <summary>What the slots of all armatures have in common: they bother their display only with what has changed.</summary>
public abstract class DisplaySlot : FastSlot
{
    /// <summary>A copy, since the slot's own matrix changes its values but stays the same object.</summary>
    protected readonly Matrix _shownMatrix = new();

    bool _isPlaced;

    /// <summary>The display is another one: nothing is known of it.</summary>
    public override void updateDisplay(object? display) => _isPlaced = false;

    /// <summary>The display stays where it is, unseen, and is found there when it is wanted again.</summary>
    public override void removeDisplayFromContainer() => updateDisplayVisible(false);

    public override void updateTransform()
    {
        if (_cacheGeneratorMode || _isPlaced && isSame(_globalTransformMatrix, _shownMatrix))
            return;
        _isPlaced = true;
        _shownMatrix.copyFrom(_globalTransformMatrix);
        place();
    }

    public override void updateDisplayColor(float alphaMultiplier, float redMultiplier, float greenMultiplier,
        float blueMultiplier, bool colorChanged)
    {
        base.updateDisplayColor(alphaMultiplier, redMultiplier, greenMultiplier, blueMultiplier, colorChanged);
        if (!_cacheGeneratorMode)
            tint();
    }

    public override void dispose()
    {
        foreach (var display in _displayList)
        {
            (display as FastArmature)?.dispose();
            (display as DisplayObject)?.dispose();
        }
        base.dispose();
    }

    /// <summary>Moves the display to where <see cref="_shownMatrix"/> says.</summary>
    protected abstract void place();

    /// <summary>Gives the display the slot's colour.</summary>
    protected abstract void tint();

    static bool isSame(Matrix a, Matrix b) =>
        a.tx == b.tx && a.ty == b.ty && a.a == b.a && a.b == b.b && a.c == b.c && a.d == b.d;
}
