namespace pellatrove.game.stones;

/// <summary>A stone that travels along a road and goes at its end.</summary>
public class MotionStoneInfo : FixedStoneInfo
{
    public override bool isIndestructible() => !_stone.finishedMotion;
}
