namespace pellatrove.graphics;

/// <summary>Lets the player's touches reach the game, or not.</summary>
[NotBuiltYet]
public class InteractionController
{
    public bool active { get; private set; }

    public virtual void activate() => active = true;

    public virtual void deactivate() => active = false;
}
