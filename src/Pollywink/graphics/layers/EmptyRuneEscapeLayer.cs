using pellatrove.game;
using pellatrove.graphics.layers;

namespace pollywink.graphics.layers;

/// <summary>In this game the ground itself shows where runes leave the board.</summary>
public class EmptyRuneEscapeLayer : RuneEscapeLayer
{
    public override void updateCellGraphics(GameCell cell)
    {
    }
}
