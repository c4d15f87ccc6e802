using pellatrove.ui.field;

namespace pellatrove.booster;

/// <summary>One button of the boosters' panel.</summary>
/// <param name="exists">Whether this game uses it.</param>
public record BoosterData(string name, BoosterButton button, bool exists);
