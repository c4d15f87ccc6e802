using pellatrove.graphics.layers;

namespace pollywink.graphics.layers;

/// <summary>Fences that wander have other posts than those that stay.</summary>
public class PollywinkSwapblockLayer : CoverSwapblockLayer
{
    public override string getCoverViewName(bool movable) => SWAPBLOCK_COVER + (movable ? "1" : "2");
}
