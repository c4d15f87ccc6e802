using System;
using quorlin.display;

namespace pellatrove.quorlin.images;

/// <summary>Shows the photo of a player as soon as it has arrived.</summary>
[NotBuiltYet]
public class AvatarLoader : Sprite
{
    public AvatarLoader(string? url, double maxWidth, double maxHeight, Action? loadCompleteCallback = null)
    {
        addChild(new Quad((float)maxWidth, (float)maxHeight, 0xE8DCC8));
        if (loadCompleteCallback != null) game.Delayed.call0(0, loadCompleteCallback);
    }
}
