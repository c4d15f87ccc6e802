using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Passes the chain that the player draws on to its controller.</summary>
[NotBuiltYet]
public class SwipeCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();

    public virtual void swipeStart() => throw new NotImplementedException();

    public virtual void swipeNext() => throw new NotImplementedException();

    public virtual void swipeEnd() => throw new NotImplementedException();
}
