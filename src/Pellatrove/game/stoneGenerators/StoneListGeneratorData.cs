namespace pellatrove.game.stoneGenerators;

/// <summary>One listed stone.</summary>
/// <param name="stoneType"><see cref="StoneType.RANDOM"/> stands for any colour that the cell may bring.</param>
public record StoneListGeneratorData(StoneType stoneType, int level, string? effectName, bool isMark);
