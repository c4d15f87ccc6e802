using pellatrove.game;

namespace pellatrove.graphics.cell;

/// <summary>The ink on the ground of one cell.</summary>
public class InkView(int posX, int posY) : CellViewBase(posX, posY)
{
    public override int getlevel(GameCell cell) => cell.inkLevel;

    public override string? getImageName(GameCell cell) => _currentLevel >= 1 ? "Ink_back" : null;

    public override CellViewBase clone() => dress(new InkView(0, 0));
}
