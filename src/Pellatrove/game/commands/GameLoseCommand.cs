using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Ends a lost level, unless the player may go on.</summary>
[NotBuiltYet]
public class GameLoseCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
