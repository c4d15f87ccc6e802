/*
 * Shows no platform moving and leaves the platforms untouched, but calls back in the next frame.
 */
using System;
using System.Collections.Generic;
using pellatrove.graphics;
using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.game.headless;

public partial class HeadlessViews : IPlatformsView
{
    public void move(List<BoardPlatform> platforms, Action onComplete) => later(onComplete);
}
