using injection;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Lets the edge of the board glow, or not.</summary>
public class FieldGlowCommand : ICommand
{
    [Injected] protected IFieldView _view;

    public virtual void execute()
    {
    }

    public virtual void show() => _view.showGlow();

    public virtual void hide() => _view.hideGlow();
}
