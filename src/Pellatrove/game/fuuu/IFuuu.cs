using pellatrove.game.requirements;

namespace pellatrove.game.fuuu;

/// <summary>Judges whether goals were nearly reached.</summary>
public interface IFuuu
{
    bool isFuuu();

    /// <summary>What was left to do, where one number tells it.</summary>
    FuuuLeftData? left();

    /// <summary>Judges one more goal.</summary>
    void add(LevelRequirement requirement);
}
