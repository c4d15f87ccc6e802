using pellatrove.domain;
using pellatrove.sound;

namespace pellatrove.booster;

/// <summary>Brings the moves for which a friend was asked.</summary>
public class BonusAskedMovesHandler : BonusMovesHandler
{
    public override string? activateSound => Sounds.BOOST_ACTIVATION;

    protected override int moves => Repository.getInstance().gameConfig!.bonusAskedMoves;

    public override void handle()
    {
        base.handle();
        _soundManager.playSound(Sounds.MOVES_BOOST);
    }
}
