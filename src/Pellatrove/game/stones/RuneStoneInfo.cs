namespace pellatrove.game.stones;

/// <summary>A rune: its last level does not go by hits, but only by leaving the board.</summary>
public class RuneStoneInfo : StoneInfo
{
    public override bool isIndestructible() =>
        _stoneType.rune && _stone.getTotalLevel() - _stone.explodedCount == 1 && _stone.getEscaped() == null;
}
