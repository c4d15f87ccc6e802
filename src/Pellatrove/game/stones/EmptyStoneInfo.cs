namespace pellatrove.game.stones;

/// <summary>The place of a removed stone: it takes no hits and never goes.</summary>
public class EmptyStoneInfo : FixedStoneInfo
{
    public override int getLevel() => 0;

    public override bool isDestroyed() => false;

    public override bool availableMarkExplode() => false;
}

/// <summary>The place of a stone under a column.</summary>
public class EmptyColumnStoneInfo : EmptyStoneInfo;
