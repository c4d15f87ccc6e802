using quorlin.display;
using quorlin.text;
using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>Shows how many moves are left.</summary>
public interface IMovesPanel
{
    DisplayObject? txtMovesContainer { get; }

    /// <summary>The number.</summary>
    TextField? txtMoves { get; }
    TextField? txtMovesLabel { get; }

    void updateMovesCount();

    /// <summary>Where stars leave it, on the stage.</summary>
    Point getStarTargetPoint();
}
