using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.conveyor;

/// <summary>A belt over cells of the board.</summary>
[NotBuiltYet]
public class Conveyor
{
    public ConveyorData data { get; set; }
}
