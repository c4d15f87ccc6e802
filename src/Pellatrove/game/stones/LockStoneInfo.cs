namespace pellatrove.game.stones;

/// <summary>A lock, which holds until enough hits have come at once.</summary>
public class LockStoneInfo : FixedStoneInfo
{
    public override bool isIndestructible() => _stone.explodedCount < _stone.getTotalLevel();
}
