using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Makes the opponent's move.</summary>
[NotBuiltYet]
public class BossAIMoveCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
