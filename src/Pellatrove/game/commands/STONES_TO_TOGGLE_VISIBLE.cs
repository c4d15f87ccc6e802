using pellatrove.game.selector;

namespace pellatrove.game.commands;

/// <summary>Stones that give way to the picture of a bonus: all but barriers.</summary>
public class STONES_TO_TOGGLE_VISIBLE : IStoneSelector
{
    public virtual bool check(GameCell cell) => cell.getStone() is { } stone && !stone.stoneType.barrier;

    public virtual int getMaximumCountToSelect() => 0;
}
