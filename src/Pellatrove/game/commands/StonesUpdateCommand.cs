using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Redraws stones.</summary>
[NotBuiltYet]
public class StonesUpdateCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
