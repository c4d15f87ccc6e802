namespace pellatrove.tutorial;

/// <summary>Shows the player a rule that is new in a level.</summary>
[NotBuiltYet]
public class MechanicsPreviewHelper
{
    public virtual void initialize()
    {
    }
}
