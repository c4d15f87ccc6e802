namespace pellatrove.game.stones;

/// <summary>A swirl: a blocker that falls like a stone and slows down line blasts.</summary>
public class SwirlStoneInfo : StoneInfo
{
    public override bool isBarrier() => true;
}
