using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Warns the player that few moves are left.</summary>
[NotBuiltYet]
public class MoveEndCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
