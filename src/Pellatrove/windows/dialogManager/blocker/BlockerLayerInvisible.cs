/*
 * Supplies a quad with alpha 0 as background; its 64 by 64 is only a start, as the base onResize
 * stretches it.
 */
using quorlin.display;

namespace pellatrove.windows.dialogManager.blocker;

/// <summary>Keeps touches away without being seen.</summary>
public class BlockerLayerInvisible(BlockerManager manager) : BlockerLayerBase(manager)
{
    protected override DisplayObject createBack() => new Quad(64, 64, 0x0000FF) { name = "dialogModalBackInvisible", alpha = 0 };
}
