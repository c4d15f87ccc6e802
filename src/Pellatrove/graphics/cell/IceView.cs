using System.Globalization;
using pellatrove.game;

namespace pellatrove.graphics.cell;

/// <summary>The ice of one cell.</summary>
public class IceView(int posX, int posY) : CellViewBase(posX, posY)
{
    /// <summary>The last layer over a part of a poster that is still to be freed.</summary>
    const string OVER_POSTER = "ice_poster";

    public override int getlevel(GameCell cell) => cell.iceLevel;

    public override string? getImageName(GameCell cell) => _currentLevel switch
    {
        < 1 => null,
        1 when cell.getActivePoster() => OVER_POSTER,
        _ => "ice_" + _currentLevel.ToString(CultureInfo.InvariantCulture),
    };

    public override CellViewBase clone() => dress(new IceView(0, 0));
}
