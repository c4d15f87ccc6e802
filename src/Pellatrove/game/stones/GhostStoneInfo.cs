namespace pellatrove.game.stones;

/// <summary>A ghost, which only its last level lets go.</summary>
public class GhostStoneInfo : FixedStoneInfo
{
    public override bool isIndestructible() => _stone.getLevel() > 1;
}
