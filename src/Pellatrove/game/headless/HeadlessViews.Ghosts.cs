/*
 * Reports ghosts as vanished in the next frame; their appearing has no callback and needs nothing.
 */
using System;
using System.Collections.Generic;
using pellatrove.graphics;

namespace pellatrove.game.headless;

public partial class HeadlessViews : IGhostsView
{
    public void vanish(IReadOnlyList<GameStone> ghosts, Action onVanished) => later(onVanished);

    public void appear(IReadOnlyList<GameStone> ghosts)
    {
    }
}
