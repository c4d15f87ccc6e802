namespace pellatrove.graphics.fish;

/// <summary>For games whose sand stands still.</summary>
public class EmptySandAnimations : SandAnimations
{
    public override void startTimer()
    {
    }
}
