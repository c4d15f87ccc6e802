using System;
using System.Collections.Generic;
using pellatrove.game;
using pellatrove.tutorial;

namespace pellatrove.graphics;

/// <summary>Shows a swipe over a chain of stones with a pointing hand.</summary>
[NotBuiltYet]
public class SwipeAutoAnimation
{
    public virtual HelpersHand helpersHand { set { } }

    public virtual void animate(GameStone stone, List<GameStone> list, List<GameStone> stones, Action? callback, bool repeat) { }

    public virtual void stop() { }
}
