namespace pellatrove.game.stoneGenerators;

/// <summary>Chooses among drop rules.</summary>
public interface IGeneratorFilter
{
    bool check(StoneGeneratorItem item);
}
