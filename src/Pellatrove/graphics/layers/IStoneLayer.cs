using pellatrove.game;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>The pictures of the stones.</summary>
public interface IStoneLayer
{
    /// <summary>None when the stone has no picture, as on a board that nobody sees.</summary>
    StoneWrapper? getStoneWrapper(GameStone? stone);

    void updateStone(GameStone stone) { }

    /// <summary>
    /// Moves stones along their paths and takes these from them. Calls back, never before it returns, when the last one
    /// has landed.
    /// </summary>
    void fallStones(List<GameStone> fallenStones, Action onComplete);

    /// <summary>Raises a picture above all others.</summary>
    void wrapperToTop(StoneWrapper wrapper) { }

    /// <summary>The place of the finger on the board, none on a board that nobody can touch.</summary>
    Point? getLocalPoint() => null;

    /// <summary>Puts a picture back among the others.</summary>
    void wrapperToDefault(StoneWrapper wrapper) { }
}
