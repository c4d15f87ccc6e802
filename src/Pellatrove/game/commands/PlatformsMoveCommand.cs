using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Moves the platforms.</summary>
[NotBuiltYet]
public class PlatformsMoveCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
