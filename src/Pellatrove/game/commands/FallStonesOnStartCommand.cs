using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Opens a level: stones fall, or the boosters come in.</summary>
[NotBuiltYet]
public class FallStonesOnStartCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
