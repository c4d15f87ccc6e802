using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Redraws cells.</summary>
[NotBuiltYet]
public class CellsUpdateCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
