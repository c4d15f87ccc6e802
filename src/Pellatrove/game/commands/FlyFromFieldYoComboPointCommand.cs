using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets a bonus stone fly from the board to the opponent.</summary>
[NotBuiltYet]
public class FlyFromFieldYoComboPointCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
