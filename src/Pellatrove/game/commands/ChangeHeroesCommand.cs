using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Exchanges the characters beside the board.</summary>
[NotBuiltYet]
public class ChangeHeroesCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
