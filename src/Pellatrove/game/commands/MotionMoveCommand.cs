using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Moves the travelling stones.</summary>
[NotBuiltYet]
public class MotionMoveCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
