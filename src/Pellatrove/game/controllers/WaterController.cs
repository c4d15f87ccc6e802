namespace pellatrove.game.controllers;

/// <summary>Water that spreads over the board.</summary>
[NotBuiltYet]
public class WaterController
{
    public virtual void updateWaterCount(bool force = false)
    {
    }
}
