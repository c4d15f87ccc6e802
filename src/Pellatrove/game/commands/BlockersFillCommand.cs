using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Shows how obstacles spread over the board.</summary>
[NotBuiltYet]
public class BlockersFillCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
