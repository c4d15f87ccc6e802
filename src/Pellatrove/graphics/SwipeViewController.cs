using System.Collections.Generic;
using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Draws the chain of the player, and dims what can't take part.</summary>
[NotBuiltYet]
public class SwipeViewController : ISwipeView
{
    public virtual void updateShowed(GameStone? swipeStone, List<GameStone> list, List<GameStone> stones, bool tutorial = false)
    {
    }
}
