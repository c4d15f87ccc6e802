namespace pellatrove.game.stones;

/// <summary>A flower, whose effect says how many colours it collects.</summary>
public class FlowerStoneInfo : FixedStoneInfo
{
    public override void updateLevel()
    {
        if (_effect == StoneEffect.FLOWER_1)
            _stone.setLevel(1);
        else if (_effect == StoneEffect.FLOWER_2)
            _stone.setLevel(2);
        else if (_effect == StoneEffect.FLOWER_3)
            _stone.setLevel(3);
    }
}
