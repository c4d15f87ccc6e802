using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Moves the climbing stones.</summary>
[NotBuiltYet]
public class ClimbMoveCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
