namespace pellatrove.game.stoneGenerators;

/// <summary>One listed stone.</summary>
public class StoneListGeneratorData(StoneType stoneType, int level, string? effectName, bool isMark)
{
    /// <summary><see cref="StoneType.RANDOM"/> stands for any colour that the cell may bring.</summary>
    public StoneType stoneType { get; } = stoneType;

    public int level { get; } = level;
    public string? effectName { get; } = effectName;
    public bool isMark { get; } = isMark;
}
