using vantex.geom;

namespace pellatrove.ui.field;

/// <summary>Shows how many moves are left.</summary>
[NotBuiltYet]
public interface IMovesPanel
{
    void updateMovesCount();

    /// <summary>Where stars leave it, on the screen.</summary>
    Point getStarTargetPoint();
}
