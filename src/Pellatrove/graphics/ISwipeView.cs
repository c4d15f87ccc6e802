using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>The picture of a chain that is drawn over stones.</summary>
public interface ISwipeView
{
    /// <param name="swipeStone">Where the chain starts; none when there is none.</param>
    /// <param name="list">The chain.</param>
    /// <param name="stones">The stones that stay bright.</param>
    /// <param name="tutorial">Somebody shows the player how it is done.</param>
    void updateShowed(GameStone? swipeStone, List<GameStone> list, List<GameStone> stones, bool tutorial = false) { }
}
