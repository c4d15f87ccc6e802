using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Brings new climbing stones onto the board.</summary>
[NotBuiltYet]
public class ClimbSpawnCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
