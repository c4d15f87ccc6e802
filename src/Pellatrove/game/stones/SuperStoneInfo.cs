namespace pellatrove.game.stones;

/// <summary>The super bonus, whatever the colour under it.</summary>
public class SuperStoneInfo : StoneInfo
{
    public override StoneType relativeStoneType() => StoneType.SUPER;

    public override StoneEffect counterEffect() => _effect == StoneEffect.SUPER_BOMB ? StoneEffect.SUPER : _effect;
}
