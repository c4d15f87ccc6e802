using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Explodes combinations that no swap has made.</summary>
[NotBuiltYet]
public class ExplodeCombinationsCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
