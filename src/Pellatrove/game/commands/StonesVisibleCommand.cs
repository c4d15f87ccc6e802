using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Hides the stones around a place, and shows them again.</summary>
[NotBuiltYet]
public class StonesVisibleCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();

    public virtual void show() => throw new NotImplementedException();

    public virtual void hide() => throw new NotImplementedException();
}
