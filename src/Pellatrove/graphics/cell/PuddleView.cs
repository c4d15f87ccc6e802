using System.Globalization;
using pellatrove.game;

namespace pellatrove.graphics.cell;

/// <summary>The puddle of one cell.</summary>
public class PuddleView(int posX, int posY) : MovingCellView(posX, posY)
{
    public override int getlevel(GameCell cell) => cell.puddleLevel;

    public override string getImageName(GameCell cell) =>
        "puddle_" + Math.Max(_currentLevel, 1).ToString(CultureInfo.InvariantCulture);

    public override CellViewBase clone() => dress(new PuddleView(0, 0));
}
