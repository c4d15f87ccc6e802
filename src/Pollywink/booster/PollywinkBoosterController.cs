using injection;
using pellatrove.booster;

namespace pollywink.booster;

/// <summary>Knows which boosters this game has.</summary>
public class PollywinkBoosterController : BoosterController
{
    public override void initBoosters()
    {
        register("wand", injector.instantiateUnmapped<PollywinkBonusWandHandler>());
        register("bonusMoves", injector.instantiateUnmapped<BonusMovesHandler>());
        register("move", injector.instantiateUnmapped<BonusSwapHandler>());
        register("paw", injector.instantiateUnmapped<PollywinkBonusPawHandler>());
        register("bonusAskedMoves", injector.instantiateUnmapped<BonusAskedMovesHandler>());
    }
}
