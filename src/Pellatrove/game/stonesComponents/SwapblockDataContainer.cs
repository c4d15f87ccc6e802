using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>The swap blocks of one cell.</summary>
public class SwapblockDataContainer(ValueMap? data = null) : LevelRecord(data)
{
    public List<SwapblockData> swapblocks = [];

    public override void parse(ValueMap data)
    {
        foreach (var element in data.list("swapblocks")) swapblocks.Add(new SwapblockData(element as ValueMap));
    }

    /// <summary>The swap block that travels, if there is one.</summary>
    public virtual SwapblockData? target() => getByMovable(true);

    public virtual SwapblockData? getByMovable(bool value) => swapblocks.Find(block => block.movable == value);

    public virtual bool hasSwapblocks() => swapblocks.Count > 0;

    /// <remarks>A loop, as every swap that might be a move is asked.</remarks>
    public virtual bool swapBlocked(Direction direction)
    {
        foreach (var block in swapblocks)
            if (block.conformation.ContainsKey(direction)) return true;
        return false;
    }

    public virtual void add(SwapblockData data) => swapblocks.Add(data);

    public virtual void remove(SwapblockData data) => swapblocks.Remove(data);
}
