using quorlin.display;
using vantex.geom;

namespace pellatrove.graphics.effects;

/// <summary>The beams of blasts, which end at the edge of the board. It takes part in the drawing only while there are any.</summary>
public class BeamsView : Sprite
{
    /// <param name="board">What is seen of the board, in the space of the layer.</param>
    public void shoot(EffectAnimation beam, DisplayObjectContainer layer, Rectangle board)
    {
        if (numChildren == 0) layer.addChildAt(this, 0);
        clipRect = board;
        addChild(beam);
    }

    public override DisplayObject? removeChild(DisplayObject? child, bool dispose = false)
    {
        var removed = base.removeChild(child, dispose);
        if (numChildren > 0) return removed;

        clipRect = null;
        removeFromParent();
        return removed;
    }
}
