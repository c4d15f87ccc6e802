using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Shows how the start boosters come onto the board.</summary>
[NotBuiltYet]
public class StartBoostersDropCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
