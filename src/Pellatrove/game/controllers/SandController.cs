namespace pellatrove.game.controllers;

/// <summary>Sand that creeps onto neighbouring stones.</summary>
[NotBuiltYet]
public class SandController
{
    public virtual void updateSandCount(bool force = false)
    {
    }
}
