using pellatrove.game.data;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.platform;

public partial class PlatformController
{
    /// <summary>Answers the platforms that have moved.</summary>
    public virtual List<Platform> moveCells()
    {
        var moved = _platforms.FindAll(static platform => platform.moveCandidates.Count > 0);
        var former = updateClones(moved);
        foreach (var platform in moved)
        {
            platform.setPreviousPositions(placesOf(platform));
            for (var i = 0; i < platform.union.Count; i++) moveCell(platform.union[i], platform.moveCandidates[^1][i]);
            foreach (var cell in platform.union) cell.platformRotation += platform.inTheta * platform.moveCandidates.Count;
            platform.incrementCurrentIndex();
            getChecker(platform).moved(platform);
        }
        foreach (var platform in moved) updateCellsByClones(platform, former);
        return moved;
    }

    /// <summary>Leaves a hole, unless another cell has come there already.</summary>
    void moveCell(GameCell cell, Position target)
    {
        var (x, y) = (cell.posX, cell.posY);
        if (x == target.x && y == target.y) return;

        var isLast = _fieldTable.getCell(x, y) == cell;
        cell.setPosition(target.x, target.y);
        if (cell.stone != null) _field.stoneSetPosition(cell.stone, target.x, target.y);
        _fieldTable.putCell(target.x, target.y, cell);
        if (!isLast) return;

        var hole = new GameCell(x, y) { isNull = true };
        hole.putStone(new GameStone(StoneType.EMPTY, x, y));
        _fieldTable.putCell(x, y, hole);
    }

    // Features that belong to places, not to cells, unless a platform carries them

    /// <summary>What the places have that platforms are about to leave or reach.</summary>
    public virtual Dictionary<(int x, int y), GameCell> updateClones(List<Platform> moved)
    {
        var former = new Dictionary<(int x, int y), GameCell>();
        foreach (var place in moved.SelectMany(platform => placesOf(platform).Concat(placesAfter(platform))))
            former[(place.x, place.y)] = createCloneCell(_field.getCell(place.x, place.y)!);
        return former;
    }

    /// <summary>A cell with the same features, which belongs to no board, and the platform that covers the place.</summary>
    public virtual GameCell createCloneCell(GameCell cell)
    {
        var clone = new GameCell(cell.posX, cell.posY)
        {
            ghostSpawn = cell.ghostSpawn, dropData = cell.dropData, teleportInId = cell.teleportInId, teleportOutId = cell.teleportOutId,
            platformData = fundPlatform(cell.posX, cell.posY),
        };
        clone.setClimb(cell.getClimb());
        clone.setRuneEscape(cell.isRuneEscape());
        clone.setClinch(cell.clinchId);
        clone.setDirection(cell.fallDirection);
        return clone;
    }

    /// <summary>The platform that covers a place.</summary>
    public virtual PlatformData? fundPlatform(int x, int y) =>
        _platforms.Find(platform => platform.union.Exists(cell => cell.posX == x && cell.posY == y))?.data;

    public virtual void updateCellsByClones(Platform platform, Dictionary<(int x, int y), GameCell> former)
    {
        foreach (var cell in platform.union)
        {
            var place = former[(cell.posX, cell.posY)];
            moveCellData(platform.data, place.platformData, place, cell);
        }
        foreach (var place in platform.previousPositions)
            moveCellData(platform.data, fundPlatform(place.x, place.y), former[(place.x, place.y)], _field.getCell(place.x, place.y)!);
    }

    /// <summary>Gives a cell all that its place had before and neither platform carries.</summary>
    /// <param name="other">The one that has left the place, or has come there.</param>
    public virtual void moveCellData(PlatformData data, PlatformData? other, GameCell from, GameCell to)
    {
        other ??= data;
        if (!data.moveGhostSpawn && !other.moveGhostSpawn) to.ghostSpawn = from.ghostSpawn;
        if (!data.moveClimbSpawn && !other.moveClimbSpawn) moveClimb(from, to, ClimbData.TYPE_START);
        if (!data.moveClimbEnd && !other.moveClimbEnd) moveClimb(from, to, ClimbData.TYPE_END);
        if (!data.moveDrop && !other.moveDrop) to.dropData = from.dropData;
        if (!data.moveRuneOut && !other.moveRuneOut) to.setRuneEscape(from.isRuneEscape());
        if (!data.moveClinch && !other.moveClinch) to.setClinch(from.clinchId);
        if (!data.moveTeleport && !other.moveTeleport)
            (to.teleportInId, to.teleportOutId) = (from.teleportInId, from.teleportOutId);
        to.setDirection(from.fallDirection);
    }

    static void moveClimb(GameCell from, GameCell to, int type)
    {
        if (from.getClimb()?.type == type || to.getClimb()?.type == type) to.setClimb(from.getClimb());
    }
}
