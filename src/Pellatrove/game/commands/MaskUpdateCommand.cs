using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Redraws the outline of the board.</summary>
[NotBuiltYet]
public class MaskUpdateCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
