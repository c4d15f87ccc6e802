using System.Collections.Generic;
using System.Linq;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.platform;

public partial class PlatformController
{
    /// <summary>Answers the platforms that have moved.</summary>
    List<Platform> moveCells()
    {
        var moved = _platforms.FindAll(static platform => platform.moveCandidates.Count > 0);
        if (moved.Count == 0) return moved;

        var features = rememberFeatures(moved);
        foreach (var platform in moved)
        {
            platform.setPreviousPositions(placesOf(platform));
            for (var i = 0; i < platform.union.Count; i++) moveCell(platform.union[i], platform.moveCandidates[^1][i]);
            foreach (var cell in platform.union) cell.platformRotation += platform.inTheta * platform.moveCandidates.Count;
            platform.incrementCurrentIndex();
            _rules.of(platform).moved(platform);
        }
        foreach (var platform in moved) returnFeatures(platform, features);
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

    Dictionary<(int x, int y), CellFeatures> rememberFeatures(List<Platform> moved)
    {
        var features = new Dictionary<(int x, int y), CellFeatures>();
        foreach (var place in moved.SelectMany(platform => placesOf(platform).Concat(placesAfter(platform))))
            features[(place.x, place.y)] = new CellFeatures(_field.getCell(place.x, place.y)!, fundPlatform(place.x, place.y));
        return features;
    }

    /// <summary>The platform that covers a place.</summary>
    public virtual PlatformData? fundPlatform(int x, int y) =>
        _platforms.Find(platform => platform.union.Exists(cell => cell.posX == x && cell.posY == y))?.data;

    void returnFeatures(Platform platform, Dictionary<(int x, int y), CellFeatures> features)
    {
        foreach (var cell in platform.union)
        {
            var former = features[(cell.posX, cell.posY)];
            former.giveTo(cell, platform.data, former.platform);
        }
        foreach (var place in platform.previousPositions)
            features[(place.x, place.y)].giveTo(_field.getCell(place.x, place.y)!, platform.data, fundPlatform(place.x, place.y));
    }

    /// <summary>What a place had before the platforms moved.</summary>
    sealed class CellFeatures(GameCell cell, PlatformData? coveredBy)
    {
        readonly int _ghostSpawn = cell.ghostSpawn;
        readonly ClimbData? _climb = cell.getClimb();
        readonly DropData? _drop = cell.dropData;
        readonly bool _isRuneEscape = cell.isRuneEscape();
        readonly int _clinch = cell.clinchId;
        readonly int _teleportIn = cell.teleportInId;
        readonly int _teleportOut = cell.teleportOutId;
        readonly Direction _fallDirection = cell.fallDirection;

        public PlatformData? platform => coveredBy;

        /// <summary>Gives a cell that stands here now all that neither platform carries.</summary>
        public void giveTo(GameCell cell, PlatformData one, PlatformData? other)
        {
            other ??= one;
            if (!one.moveGhostSpawn && !other.moveGhostSpawn) cell.ghostSpawn = _ghostSpawn;
            if (!one.moveClimbSpawn && !other.moveClimbSpawn) giveClimb(cell, ClimbData.TYPE_START);
            if (!one.moveClimbEnd && !other.moveClimbEnd) giveClimb(cell, ClimbData.TYPE_END);
            if (!one.moveDrop && !other.moveDrop) cell.dropData = _drop;
            if (!one.moveRuneOut && !other.moveRuneOut) cell.setRuneEscape(_isRuneEscape);
            if (!one.moveClinch && !other.moveClinch) cell.setClinch(_clinch);
            if (!one.moveTeleport && !other.moveTeleport)
            {
                cell.setTeleportIn(_teleportIn);
                cell.setTeleportOut(_teleportOut);
            }
            cell.setDirection(_fallDirection);
        }

        void giveClimb(GameCell cell, int type)
        {
            if (_climb?.type == type || cell.getClimb()?.type == type) cell.setClimb(_climb);
        }
    }
}
