using pellatrove.game.core.controllers.activation;

namespace pellatrove.game.core.controllers.swapblock.activation;

/// <summary>Lets fences move after a number of moves.</summary>
public class SwapblockPeriodicalActivationChecker() : PeriodicalActivationChecker<Swapblock>(
    LevelCounter.SWAPBLOCK_PERIOD, LevelCounter.SWAPBLOCK_MOVED, LevelCounter.SWAPBLOCK_MOVED_BACK);
