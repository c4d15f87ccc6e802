namespace pellatrove.game.stoneGenerators;

/// <summary>The rules that drop one of the seven colours.</summary>
public class GeneratorFilterRegulars : IGeneratorFilter
{
    public bool check(StoneGeneratorItem item) => item.config.stoneType.regular;
}
