using injection;
using pellatrove.game.controllers;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Passes the chain that the player draws on to its controller.</summary>
public class SwipeCommand : ICommand
{
    [Injected] protected SwipeEvent @event;
    [Injected] protected SwipeController swipeController;

    public virtual void execute()
    {
    }

    public virtual void swipeStart() => swipeController.startSwipe(@event.swipeStone!);

    /// <summary>The finger tells more exactly than the cell under it where the chain goes on.</summary>
    public virtual void swipeNext() => swipeController.nextSwipe(null);

    public virtual void swipeEnd() => swipeController.endSwipe();
}
