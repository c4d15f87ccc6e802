using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Puts new ink onto the board.</summary>
[NotBuiltYet]
public class InkElementCreateCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
