namespace pellatrove.game.controllers;

/// <summary>Glass, which leaves a puddle when it breaks.</summary>
[NotBuiltYet]
public class GlassController
{
    public virtual void updatePuddle(Explosion explosion, bool isChild)
    {
    }
}
