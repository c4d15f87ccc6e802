/*
 * Keeps an effect on each cell that the selector takes for an exit, standing still until play is
 * called for its place. A refresh compares what the cell needs with what is there, and adds or
 * removes only on a difference.
 */
using pellatrove.game;
using pellatrove.game.selector;

namespace pellatrove.graphics.layers;

/// <summary>The exits of climbing stones.</summary>
public class ClimbOutLayer() : PlatformMovedCellLayer(LayersSortOrder.LAYER_FIELD_CLIMB_OUT), IAlphaClipLayer
{
    public override void updateCellGraphics(GameCell cell)
    {
        var isExit = StoneSelector.CLIMB_OUT_VISISIBLE.check(cell);
        // Leaves when both agree, so repeated refreshes neither double an effect nor interrupt one
        // that is playing.
        if (isExit == (getView(cell.posX, cell.posY) != null)) return;

        if (!isExit)
        {
            remove(cell);
            return;
        }
        var effect = EffectsPool.getFromPool(StoneAssets.CLIMB_OUT_IDLE, loop: true);
        add(cell, effect);
        effect.stop();
    }

    /// <summary>A climbing stone leaves the board here.</summary>
    public virtual void play(int posX, int posY) => (getView(posX, posY) as EffectAnimation)?.play();

    public virtual void updateAlphaClipping(int posX, int posY, bool visible, float alpha) =>
        clip(getView(posX, posY), visible, alpha);

    public virtual bool hasAnyClipAlphaItem() => numChildren > 0;
}
