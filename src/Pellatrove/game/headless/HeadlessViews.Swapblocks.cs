/*
 * Shows no swapblock moving; the caller gets its answer in the next frame through later.
 */
using System;
using System.Collections.Generic;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.graphics;

namespace pellatrove.game.headless;

public partial class HeadlessViews : ISwapblocksView
{
    public void move(List<Swapblock> swapblocks, Action onComplete) => later(onComplete);
}
