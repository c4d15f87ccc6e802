using pellatrove.game.controllers;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.selector.cells;

/// <summary>The cell on which the platform with an id starts.</summary>
public class PLATFORM_CELLS_WITH_ID(int id) : ICellSelector
{
    public bool check(GameCell cell) => !cell.isNull && cell.platformData?.id == id;
}

/// <summary>Portal entrances whose area holds a cell.</summary>
public class PORTAL_IN_AREA(GameCell targetCell) : ICellSelector
{
    public bool check(GameCell cell) =>
        cell.motionData is { motionType: MotionData.TYPE_PORTAL_IN } data
        && MotionController.createArea(cell.posX, cell.posY, data.portalPivot!).contains(targetCell.posX, targetCell.posY);
}
