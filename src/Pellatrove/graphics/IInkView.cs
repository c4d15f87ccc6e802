using pellatrove.domain;
using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows how ink comes onto the board and climbs onto stones. The board itself has it already.</summary>
public interface IInkView
{
    /// <summary>Lets ink fly from the inkwells.</summary>
    /// <param name="onComplete">Comes later, never at once; so does that of <see cref="soakUp"/>.</param>
    void spill(InkwellSpawnData data, Action onComplete);

    /// <summary>Lets the stones of these cells soak up the ink under them, or thicken what covers them.</summary>
    void soakUp(List<GameCell> cells, Action onComplete);
}
