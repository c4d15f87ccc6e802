using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets stones play their animation once.</summary>
[NotBuiltYet]
public class PlayOnceAnimationCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();
}
