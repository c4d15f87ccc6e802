using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Draws the chain of the player.</summary>
[NotBuiltYet]
public class SwipeUpdateViewCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
