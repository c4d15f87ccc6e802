using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets the stones fall after an explosion step.</summary>
[NotBuiltYet]
public class StonesExplodedCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
