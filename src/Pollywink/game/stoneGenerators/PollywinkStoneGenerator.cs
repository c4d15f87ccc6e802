using pellatrove.game.stoneGenerators;

namespace pollywink.game.stoneGenerators;

/// <summary>Makes new stones for a game in which squares match, too.</summary>
public class PollywinkStoneGenerator : StoneGenerator
{
    public override bool checkSquareNeighbours => true;
}
