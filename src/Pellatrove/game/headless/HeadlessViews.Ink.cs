/*
 * Answers both the spilling and the soaking up of ink in the next frame, leaving the cells
 * untouched.
 */
using System;
using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.graphics;

namespace pellatrove.game.headless;

public partial class HeadlessViews : IInkView
{
    public void spill(InkwellSpawnData data, Action onComplete) => later(onComplete);

    public void soakUp(List<GameCell> cells, Action onComplete) => later(onComplete);
}
