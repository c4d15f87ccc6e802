namespace pellatrove.game.stoneGenerators;

/// <summary>A source of new stones.</summary>
public interface IStoneGenerator
{
    void reset();
}
