using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets what the goals count fly to them.</summary>
[NotBuiltYet]
public class ShowFlyToPanelCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
