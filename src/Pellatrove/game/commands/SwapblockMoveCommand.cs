using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Moves the barriers between cells.</summary>
[NotBuiltYet]
public class SwapblockMoveCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
