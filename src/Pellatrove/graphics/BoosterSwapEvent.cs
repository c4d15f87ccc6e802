using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>The player has chosen two stones that a booster exchanges.</summary>
public class BoosterSwapEvent(string type, GameStone? stone1, GameStone? stone2) : Event(type)
{
    public const string BOOSTER_SWAP = "boosterSwapEvent";

    public GameStone? stone1 { get; } = stone1;
    public GameStone? stone2 { get; } = stone2;

    public override Event clone() => new BoosterSwapEvent(type, stone1, stone2);
}
