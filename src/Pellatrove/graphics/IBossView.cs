using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.unitTest.behaviorPatterns;

namespace pellatrove.graphics;

/// <summary>Shows what a boss does to the board, and an opponent at his move.</summary>
public interface IBossView
{
    /// <summary>Throws blockers at stones that have become such already.</summary>
    /// <param name="land">Gets each stone when it has been hit.</param>
    void throwAt(List<GameStone> stones, Action<GameStone> land, Action onComplete);

    /// <summary>Marks stones that could be hit.</summary>
    void mark(List<GameStone> stones) { }

    /// <summary>Lets the opponent look for his move, a little in each frame.</summary>
    void think(BossAIHintManager hints, Action onThought);

    /// <summary>The opponent's paw moves a stone.</summary>
    void showPaw(GameStone stone, Direction direction) { }

    /// <summary>His paw draws a chain.</summary>
    void drawChain(Combination chain, bool hurry, Action onComplete);

    void takePawAway() { }

    /// <summary>A point flies to whoever has earned it.</summary>
    void flyPoint(FlyFromFieldYoComboPointCommandData point) { }
}
