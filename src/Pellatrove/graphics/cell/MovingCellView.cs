using pellatrove.game;

namespace pellatrove.graphics.cell;

/// <summary>A piece of ground that never stands still. It is only made anew when it has to look different.</summary>
public abstract class MovingCellView(int posX, int posY) : CellViewBase(posX, posY)
{
    public override void updateSkin(GameCell cell)
    {
        if (_skin == null || _skin.name != getImageName(cell)) base.updateSkin(cell);
    }

    public override void createSkin()
    {
        _skin = EffectsPool.getFromPool(_skinName!, loop: true);
        _skin.name = _skinName!;
        addChild(_skin);
    }
}
