using injection;
using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>The character beside the board has thrown a poster to its goal.</summary>
public class PosterFlyToPanelCommand : ICommand
{
    [Injected] protected EffectsLayer _effects;
    [Injected] protected LevelCompleteController _goals;

    public virtual void execute()
    {
        if (LevelCompleteController.findRequirementByType(_goals.requirements, RequirementTypes.POSTER) is { } goal)
            _effects.endFlight(goal);
    }
}
