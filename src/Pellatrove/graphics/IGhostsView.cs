using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>Shows how ghosts come and go.</summary>
public interface IGhostsView
{
    /// <summary>Takes ghosts off the screen. They are still on the board.</summary>
    void vanish(IReadOnlyList<GameStone> ghosts, Action onVanished);

    /// <summary>Shows ghosts that have come to the board. Nothing waits for it.</summary>
    void appear(IReadOnlyList<GameStone> ghosts) { }
}
