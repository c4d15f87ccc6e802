using vantex.geom;

namespace pellatrove.game.data;

/// <summary>The cell from which a combo's reward flies, and whether the player earned it.</summary>
public record FlyFromFieldYoComboPointCommandData(Point pointFrom, bool userMarch);
