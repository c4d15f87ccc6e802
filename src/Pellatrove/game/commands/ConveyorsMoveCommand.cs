using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Moves the conveyors.</summary>
[NotBuiltYet]
public class ConveyorsMoveCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
