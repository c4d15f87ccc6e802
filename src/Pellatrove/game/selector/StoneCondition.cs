namespace pellatrove.game.selector;

/// <summary>Selects the stones that meet a condition on the stone alone; a cell without a stone is never selected.</summary>
public sealed class StoneCondition(Func<GameStone, bool> accepts) : IStoneSelector
{
    public bool check(GameCell cell) => checkStone(cell.getStone());

    public bool checkStone(GameStone? stone) => stone != null && accepts(stone);
}
