using pellatrove.game.core.controllers.swapblock;

namespace pellatrove.graphics;

/// <summary>Shows how fences wander. The board has already changed.</summary>
public interface ISwapblocksView
{
    void move(List<Swapblock> swapblocks, Action onComplete);
}
