using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Shows how many moves are left.</summary>
[NotBuiltYet]
public class UpdateMovesCountCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
