namespace pellatrove.graphics.fish;

/// <summary>For games whose super stones stand still.</summary>
public class EmptySuperStoneAnimations : SuperStoneAnimations
{
    public override void startTimer()
    {
    }
}
