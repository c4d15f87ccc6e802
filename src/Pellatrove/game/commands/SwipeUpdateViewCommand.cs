/*
 * Unpacks the event and hands its stone and both lists to the swipe view; data of another type
 * fails at the cast, before the view is touched.
 */
using injection;
using pellatrove.game.controllers;
using pellatrove.graphics;

namespace pellatrove.game.commands;

/// <summary>Draws the chain of the player.</summary>
public class SwipeUpdateViewCommand : ICommand
{
    [Injected] protected ISwipeView _swipeView;
    [Injected] protected GameEvent @event;

    public virtual void execute()
    {
        var data = (SwipeUpdateViewData)@event.data!;
        _swipeView.updateShowed(data.swipeStone, data.listSelected, data.listVisible);
    }
}
