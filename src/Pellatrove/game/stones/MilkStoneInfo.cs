namespace pellatrove.game.stones;

/// <summary>Milk, whose effect says how full it is.</summary>
public class MilkStoneInfo : FixedStoneInfo
{
    public override void updateLevel()
    {
        if (_effect == StoneEffect.MILK_2)
            _stone.setLevel(2);
        else if (_effect == StoneEffect.MILK_3)
            _stone.setLevel(3);
    }

    public override bool isBarrier() => true;
}
