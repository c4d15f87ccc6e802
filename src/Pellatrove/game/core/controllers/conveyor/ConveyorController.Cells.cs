using pellatrove.game.data;
using pellatrove.game.pathFinders;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.conveyor;

/// <remarks>This part moves what lies on a belt.</remarks>
public partial class ConveyorController
{
    /// <summary>The places around the belt stay what they are; what lies on them goes on, all of it at once.</summary>
    public virtual void moveStones(Conveyor conveyor)
    {
        var carried = conveyor.union.ConvertAll(cell => (stone: cell.stone!, cell: createCloneCell(conveyor.data, cell)));
        for (var i = 0; i < carried.Count; i++)
        {
            var (stone, layers) = carried[i];
            var target = conveyor.union[(i + conveyor.steps) % carried.Count];
            stone.conveurMove = getMovePath(conveyor, i);
            moveCellData(conveyor.data, layers, target);
            if (layers.poster is { } poster) movePoster(poster, target);
            target.putStone(stone);
            _field.stoneSetPosition(stone, target.posX, target.posY);
        }
    }

    /// <summary>The way from a cell of the belt, which is its first station. Before the exit of a portal comes the place behind it.</summary>
    public virtual List<PathItem> getMovePath(Conveyor conveyor, int index)
    {
        var cells = conveyor.union;
        List<PathItem> way = [new PathItem(cells[index].posX, cells[index].posY, visible: true)];
        for (var i = 1; i <= conveyor.steps; i++)
        {
            var (before, next) = (cells[(index + i - 1) % cells.Count], cells[(index + i) % cells.Count]);
            if (conveyor.getPortalOutDirection(next) is { } direction)
                way.Add(new PathItem(next.posX + direction.x, next.posY + direction.y, visible: true)
                {
                    inX = before.posX,
                    inY = before.posY,
                    teleport = true,
                    teleportInDirection = conveyor.getPortalInDirection(before),
                    teleportOutDirection = direction,
                });
            way.Add(new PathItem(next.posX, next.posY, visible: true));
        }
        return way;
    }

    /// <summary>A cell with the same layers, which belongs to no board.</summary>
    public virtual GameCell createCloneCell(ConveyorData data, GameCell cell)
    {
        var clone = new GameCell(cell.posX, cell.posY);
        moveCellData(data, cell, clone);
        return clone;
    }

    /// <summary>Copies what lies on a cell, and what else the belt takes along.</summary>
    public virtual void moveCellData(ConveyorData data, GameCell from, GameCell to)
    {
        to.iceLevel = from.iceLevel;
        to.cellColor = from.cellColor;
        to.mirror = from.mirror;
        to.puddleLevel = from.puddleLevel;
        if (from.existAddedEffect(AddedCellEffect.PUDLE)) to.addAddedEffect(AddedCellEffect.PUDLE);
        else to.removeAddedEffect(AddedCellEffect.PUDLE);
        to.inkLevel = from.inkLevel;
        to.inkCounter = from.inkCounter;
        to.poster = from.poster;
        if (data.moveClinch) to.setClinch(from.clinchId);
        if (data.moveGhostSpawn) to.ghostSpawn = from.ghostSpawn;
        if (data.moveClimbSpawn && (isClimbStart(from) || isClimbStart(to))) to.setClimb(from.getClimb());
        if (data.moveDrop) to.dropData = from.dropData;
    }

    static bool isClimbStart(GameCell cell) => cell.getClimb() is { type: ClimbData.TYPE_START };

    /// <summary>A poster goes with its upper left cell, unless it would leave the board.</summary>
    void movePoster(Poster poster, GameCell topLeft)
    {
        var (right, bottom) = (topLeft.posX + poster.size.width - 1, topLeft.posY + poster.size.height - 1);
        if (_field.getCell(right, bottom) is { } bottomRight) poster.setPosition(topLeft, bottomRight);
    }
}
