using System;
using injection;

namespace pellatrove.game.commands;

/// <summary>Lets the edge of the board glow.</summary>
[NotBuiltYet]
public class FieldGlowCommand : ICommand
{
    public virtual void execute() => throw new NotImplementedException();

    public virtual void show() => throw new NotImplementedException();

    public virtual void hide() => throw new NotImplementedException();
}
