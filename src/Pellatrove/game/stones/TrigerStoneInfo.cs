namespace pellatrove.game.stones;

/// <summary>A platform's button or lever, which goes when its trigger has been used up.</summary>
public class TrigerStoneInfo : FixedStoneInfo
{
    public override bool canExplode() => isUsedUp;

    public override bool isDestroyed() => isUsedUp && base.isDestroyed();

    bool isUsedUp => _stone.platformTrigger is { destroyed: true };
}
