using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.graphics;

/// <summary>Shows how platforms travel. The board has already changed.</summary>
public interface IPlatformsView
{
    void move(List<BoardPlatform> platforms, Action onComplete);
}
