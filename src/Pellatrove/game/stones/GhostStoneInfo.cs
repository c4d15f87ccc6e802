namespace pellatrove.game.stones;

/// <summary>A ghost, which only its last level lets go. Two keys at once take two levels.</summary>
public class GhostStoneInfo : FixedStoneInfo
{
    public override bool isIndestructible() => _stone.getLevel() > 1 && _stone.explodedCount < _stone.getTotalLevel();
}
