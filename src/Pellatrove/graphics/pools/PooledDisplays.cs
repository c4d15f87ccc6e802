using quorlin.display;

namespace pellatrove.graphics.pools;

/// <summary>Makes displays fit for their next user.</summary>
public static class PooledDisplays
{
    /// <summary>Takes back whatever the last user did to its look and place.</summary>
    public static void renew(this DisplayObject display)
    {
        display.filter?.dispose();
        display.filter = null;
        display.visible = true;
        display.alpha = 1;
        display.x = display.y = display.rotation = 0;
        display.scaleX = display.scaleY = 1;
    }
}
