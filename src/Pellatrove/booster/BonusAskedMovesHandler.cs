using pellatrove.domain;

namespace pellatrove.booster;

/// <summary>Brings the moves for which a friend was asked.</summary>
public class BonusAskedMovesHandler : BonusMovesHandler
{
    const string SOUND = "16_mooves_count";

    public override string? activateSound => "2_Boost_activation";

    protected override int moves => Repository.getInstance().gameConfig!.bonusAskedMoves;

    public override void handle()
    {
        base.handle();
        _soundManager.playSound(SOUND);
    }
}
