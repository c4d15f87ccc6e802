using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Ends the flight of a poster to its goal.</summary>
[NotBuiltYet]
public class PosterFlyToPanelCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
