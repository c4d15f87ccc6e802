using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Spills ink from the inkwells.</summary>
[NotBuiltYet]
public class InkwellSpawnInkCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
