namespace pellatrove.graphics.fish;

/// <summary>For games whose squares stand still.</summary>
public class EmptySquareAnimations : SquareAnimations
{
    public override void startTimer()
    {
    }
}
