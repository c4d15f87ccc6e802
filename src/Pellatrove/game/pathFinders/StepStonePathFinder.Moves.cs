namespace pellatrove.game.pathFinders;

/// <summary>The moves of single stones.</summary>
public partial class StepStonePathFinder
{
    void moveByPrimaryTrajection()
    {
        foreach (var stone in _stonesToMove) stone.moved = stone.processed = false;
        foreach (var stone in _stonesToMove) moveNextPrimary(at(stone.posX, stone.posY)!);
    }

    /// <summary>Lets the stone of a cell fall, after the one below it, or else slide. It gets one chance in each step.</summary>
    bool moveNextPrimary(FallCell cell)
    {
        if (!cell.hasMovable || cell.stone!.processed) return false;
        cell.stone.processed = true;

        var target = cell.next;
        List<FallCell>? crossed = null;
        if (target is { canFallThru: true })
            target = cell.cell.blockEmptyFall ? null : findExit(target, crossed = []);
        if (target == null || !makeRoom(target)) return moveNextSecondary(cell);

        swap(cell, target, cell.cell.isTeleportIn(), crossed);
        return true;
    }

    bool moveNextSecondary(FallCell cell) => slide(cell, cell.firstSide) || slide(cell, cell.secondSide);

    bool slide(FallCell cell, FallCell? target)
    {
        if (target is not { isHole: false, isFed: false }) return false;

        List<FallCell>? crossed = null;
        if (target.isFlower)
            target = cell.cell.blockEmptyFall ? null : findExit(target, crossed = []);
        if (target == null || !makeRoom(target)) return false;

        swap(cell, target, isTeleport: false, crossed);
        return true;
    }

    bool makeRoom(FallCell cell) => cell.isFree || moveNextPrimary(cell);

    // Holes and flowers

    FallCell? findExit(FallCell cell, List<FallCell> crossed) => getExitCell(cell, crossed, ++_searches);

    /// <summary>
    /// The free cell that a stone reaches across a hole or a flower, and the crossed cells, last one first. Out of a flower
    /// the stone may also slide.
    /// </summary>
    /// <param name="search">Tells the cells that this search knows already: holes can form a ring.</param>
    FallCell? getExitCell(FallCell cell, List<FallCell> crossed, int search)
    {
        if (cell.search >= search) return null;
        cell.search = search;

        var exit = landing(cell.next, crossed, search);
        if (exit == null && cell.isFlower)
            exit = landingAside(cell.firstSide, crossed, search) ?? landingAside(cell.secondSide, crossed, search);
        if (exit != null) crossed.Add(cell);
        return exit;
    }

    FallCell? landingAside(FallCell? cell, List<FallCell> crossed, int search) =>
        cell is { isFed: false } ? landing(cell, crossed, search) : null;

    FallCell? landing(FallCell? cell, List<FallCell> crossed, int search)
    {
        if (cell == null) return null;
        if (cell.canFallThru) return getExitCell(cell, crossed, search);
        return cell.isFree || cell.canFall && moveNextPrimary(cell) ? cell : null;
    }

    // Moving a stone and recording its way

    void swap(FallCell from, FallCell to, bool isTeleport, List<FallCell>? crossed)
    {
        var stone = from.stone!;
        _field.swap(stone, to.stone!);
        from.clear();
        to.fill();
        stone.moved = _moved = true;

        if (isTeleport) addTeleport(to.cell, from.cell, stone.movePath);
        addWay(stone.movePath, crossed, to);
    }

    void addTeleport(GameCell teleportOutCell, GameCell teleportInCell, List<PathItem> movePath)
    {
        var direction = teleportOutCell.fallDirection;
        var exit = item(teleportOutCell.posX - direction.x, teleportOutCell.posY - direction.y);
        exit.teleport = true;
        exit.teleportInDirection = teleportInCell.fallDirection;
        exit.teleportOutDirection = direction;
        movePath.Add(exit);
    }

    static void addWay(List<PathItem> movePath, List<FallCell>? crossed, FallCell target)
    {
        for (var i = (crossed?.Count ?? 0) - 1; i >= 0; i--) movePath.Add(item(crossed![i]));
        movePath.Add(item(target));
    }

    static PathItem item(FallCell cell) => new(cell.cell.posX, cell.cell.posY, cell.isVisible);

    PathItem item(int x, int y) => new(x, y, at(x, y)?.isVisible ?? false);
}
