using pellatrove.domain;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.booster;

/// <summary>Brings more moves: as many as were bought, or else as the game's settings say.</summary>
public class BonusMovesHandler : BonusHandler
{
    public override string? activateSound => Sounds.MOVES_BOOST;

    /// <summary>What the lot says that was bought; 0 when it brings the usual number.</summary>
    public int boughtMoves => associatedBillingItem?.rewards.Find(static reward => reward.name == Reward.TH_BONUS_MOVES)?.movesCount ?? 0;

    protected virtual int moves => boughtMoves > 0 ? boughtMoves : Repository.getInstance().gameConfig!.bonusMoves;

    public override bool prepare(BoosterController controller)
    {
        _controller = controller;
        controller.useApply();
        return true;
    }

    public override void handle()
    {
        _controller!.counter.addCounterValue(LevelCounter.HAS_MOVES, moves);
        _controller.useEnd(activateInteraction: true);
    }

    /// <summary>Whoever has paid for the moves learns that they haven't come.</summary>
    public override void cancel()
    {
        _controller?.useEnd(activateInteraction: true);
        _ed.dispatchEvent(new Event(GameEvent.BONUSMOVES_NULL_EVENT));
    }

    public override void clear() => (_controller, associatedBillingItem) = (null, null);
}
