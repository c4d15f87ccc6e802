namespace pellatrove.game.stones;

/// <summary>The ice-cream bonus, whatever the colour under it.</summary>
public class IceCreamStoneInfo : StoneInfo
{
    public override StoneType relativeStoneType() => StoneType.ICE_CREAM;
}
