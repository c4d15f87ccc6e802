using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows how two stones change places. The board has already changed; callbacks come later, never at once.</summary>
public interface ISwapAnimator
{
    /// <param name="duration">In seconds; 0 means the usual time.</param>
    void swap(GameStone one, GameStone two, Action callback, float duration = 0);

    /// <summary>The stones change places and then meet in the middle.</summary>
    void merge(GameStone one, GameStone two, Action callback);

    /// <summary>The stones go to each other's places and return.</summary>
    void dummySwap(GameStone one, GameStone two, Action onSwapBack, Action onComplete);

    /// <summary>A stone goes to an empty cell and returns.</summary>
    void oneDummySwap(GameStone stone, GameStone placeStone) { }

    /// <summary>A stone bumps against a barrier.</summary>
    void blockedSwap(GameStone stone, Direction direction) { }
}
