/*
 * Moves no conveyor on screen and only calls back in the next frame, through later.
 */
using System;
using System.Collections.Generic;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.graphics;

namespace pellatrove.game.headless;

public partial class HeadlessViews : IConveyorsView
{
    public void move(List<Conveyor> conveyors, Action onComplete) => later(onComplete);
}
