using System;
using pellatrove.game;

namespace pellatrove.misc;

/// <summary>The way to the device.</summary>
[NotBuiltYet]
public static class NativeAppHelper
{
    public static bool isFullscreen() => true;

    public static void quitGame() => Platform.App.Quit();

    /// <summary>Lets go of what nobody needs any more.</summary>
    public static void unloadResources(Action unloadedCallback) => Delayed.call0(0, unloadedCallback);
}
