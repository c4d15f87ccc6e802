using System.Collections.Generic;

namespace pellatrove.game.controllers;

/// <summary>Stones that climb upwards until they leave the board.</summary>
[NotBuiltYet]
public class ClimbController : MechanicToCome
{
    public virtual void setupSource()
    {
    }

    /// <summary>Tells the climbing stones what a chest has dropped.</summary>
    public virtual void update(List<Explosion> explosions)
    {
    }
}
