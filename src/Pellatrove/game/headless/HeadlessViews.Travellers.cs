using System;
using System.Collections.Generic;
using pellatrove.graphics;

namespace pellatrove.game.headless;

/// <remarks>This part stands in for travelling and climbing stones.</remarks>
public partial class HeadlessViews : IMotionView, IClimbView
{
    public void travel(List<GameStone> stones, Action onArrived) => later(onArrived);

    public void climb(List<GameStone> stones, Action onArrived) => later(onArrived);
}
