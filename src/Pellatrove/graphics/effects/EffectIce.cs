using injection;
using pellatrove.game;
using pellatrove.graphics.cell;
using pellatrove.graphics.layers;
using pellatrove.sound;

namespace pellatrove.graphics.effects;

/// <summary>Ice cracks. With the last of it, what it hid comes to light.</summary>
public class EffectIce : ConcreteEffectBase
{
    const float MASK_DELAY = 0.05f;

    [Injected] protected IceLayer _iceLayer;

    public override void show(int pX, int pY, int level, Explosion? explosion, Direction? direction)
    {
        showUnderStone(pX, pY, StoneAssets.ICE_EXPLOSION);
        if (_iceLayer.getView(pX, pY) is not IceView { currentLevel: > 0 }) uncover(gameField.getCell(pX, pY)!);
        playSound(Sounds.BREAK_ICE);
    }

    void uncover(GameCell cell)
    {
        _grid.updateCellGraphics(cell);
        if (!cell.platformOrUnion()) return;

        Delayed.killCallsTo(updateMask);
        Delayed.call0(MASK_DELAY, updateMask);
    }

    public virtual void updateMask() => _ed.dispatchEvent(new GameEvent(GameEvent.UPDATE_MASK));
}
