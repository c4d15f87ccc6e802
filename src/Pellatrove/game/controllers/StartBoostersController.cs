using pellatrove.dataSourcesObjs;

namespace pellatrove.game.controllers;

/// <summary>Puts the boosters that the player chose before the level onto the board.</summary>
[NotBuiltYet]
public class StartBoostersController : MechanicToCome
{
    public virtual void setupSource(StartBoosterDataSource? boosters)
    {
    }

    /// <summary>False when nothing was placed.</summary>
    public virtual bool executeBoostersMechanic() => false;
}
