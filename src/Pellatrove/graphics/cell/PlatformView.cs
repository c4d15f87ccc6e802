using pellatrove.game;

namespace pellatrove.graphics.cell;

/// <summary>The ground of one cell of a platform.</summary>
public class PlatformView(int posX, int posY) : MovingCellView(posX, posY)
{
    public override string getImageName(GameCell cell) => "platformBack";

    public override void update(GameCell cell)
    {
        base.update(cell);
        rotation = cell.platformRotation;
    }
}
