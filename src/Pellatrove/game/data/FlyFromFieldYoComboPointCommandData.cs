using vantex.geom;

namespace pellatrove.game.data;

/// <summary>The cell from which a combo's reward flies, and whether the player earned it.</summary>
public class FlyFromFieldYoComboPointCommandData(Point pointFrom, bool userMarch)
{
    public Point pointFrom = pointFrom;
    public bool userMarch = userMarch;
}
