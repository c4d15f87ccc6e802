using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Explodes the chain of the player.</summary>
[NotBuiltYet]
public class SwipeExplodeCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
