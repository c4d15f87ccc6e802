namespace pellatrove.game.stones;

/// <summary>The swipe bonus. Hits take its coverings, but it goes only when a rule has made it destructible.</summary>
public class SwipeStoneInfo : StoneInfo
{
    public override StoneType relativeStoneType() => StoneType.SWIPE;

    public override bool isIndestructible() =>
        (!_stone.destructibleSwipe && _stone.explodedCount >= _stone.getBlockersLevel()) || base.isIndestructible();

    public override bool availableExplode() =>
        (_stone.destructibleSwipe || _stone.getBlockersLevel() > 0) && base.availableExplode();
}
