using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Shows where obstacles are about to appear.</summary>
[NotBuiltYet]
public class HighlightSpawnTargetCellCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
