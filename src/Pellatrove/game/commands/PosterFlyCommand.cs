using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets an uncovered poster fly to its goal.</summary>
[NotBuiltYet]
public class PosterFlyCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
