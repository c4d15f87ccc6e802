namespace pellatrove.game.stoneGenerators;

/// <summary>The rules that drop runes.</summary>
public class GeneratorFilterRunes : IGeneratorFilter
{
    public bool check(StoneGeneratorItem item) => item.config.stoneType.rune;
}
