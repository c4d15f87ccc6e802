namespace pellatrove.game.controllers;

/// <summary>What to show of a chain that the player draws.</summary>
/// <param name="swipeStone">The stone that the chain starts from; none when no chain is drawn.</param>
/// <param name="listSelected">The chain.</param>
/// <param name="listVisible">The stones that stay bright.</param>
public record SwipeUpdateViewData(GameStone? swipeStone, List<GameStone> listSelected, List<GameStone> listVisible);
