using pellatrove.ui.field;

namespace pellatrove.booster;

/// <summary>One button of the boosters' panel.</summary>
/// <param name="exists">Whether this game uses it.</param>
public class BoosterData(string name, BoosterButton button, bool exists)
{
    public virtual string name { get; } = name;
    public virtual BoosterButton button { get; } = button;
    public virtual bool exists { get; } = exists;
}
