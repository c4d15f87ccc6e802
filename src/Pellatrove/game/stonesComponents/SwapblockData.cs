using pellatrove.game.core.controllers.swapblock;
using pellatrove.game.data;
using pellatrove.misc;

namespace pellatrove.game.stonesComponents;

/// <summary>A bar on the edge of a cell that no swap can cross; some of them travel.</summary>
public class SwapblockData(ValueMap? data = null) : LevelRecord(data)
{
    public bool movable;
    public int typeActivation = SwapblockTypeActivation.PERIODICAL;
    public int typeMove = 1;
    public int distance = 1;
    public int speedTime = 65;
    public List<int> period = [1];
    public List<int> backwardPeriod = [];
    public List<Position> path = [];
    /// <summary>The directions in which the bar stops a swap out of its cell.</summary>
    public Dictionary<Direction, bool> conformation = [];

    public override void parse(ValueMap data)
    {
        movable = data.flag("movable");
        typeActivation = data.integer("typeActivation");
        typeMove = data.integer("typeMove");
        distance = data.integer("distance");
        speedTime = data.integer("speedTime");
        if (data["period"] is { } forward) period = RecordValues.integers(forward);
        if (data["backwardPeriod"] is { } backward) backwardPeriod = RecordValues.integers(backward);
        path = data.positions("path");
        foreach (var name in data.list("conformation"))
            if (Direction.getDirectionByName(TextForm.of(name)) is { } direction) conformation[direction] = true;
    }

    public virtual List<string> getConformationList() =>
        conformation.Where(entry => entry.Value).Select(entry => entry.Key.name).ToList();
}
