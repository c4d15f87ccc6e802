using injection;
using pellatrove.game.data;
using pellatrove.game.selector.cells;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.core.controllers.column;

/// <summary>
/// Columns, which stand on several cells and have as many points: every cell can be hit once, and after the last one the column
/// falls. Until then most blasts stop at it.
/// </summary>
public class ColumnController
{
    /// <summary>Bonus stones whose blasts columns stop.</summary>
    public static readonly HashSet<StoneEffect> STOP_STONE_EFFECTS =
    [
        StoneEffect.BOMB, StoneEffect.BIG_BOMB, StoneEffect.HORIZONTAL, StoneEffect.VERTICAL, StoneEffect.DIAGONAL,
        StoneEffect.ICE_CREAM,
    ];

    /// <summary>The same for pairs of them.</summary>
    public static readonly HashSet<ExplosionEffect> STOP_EXPLOSION_EFFECTS =
    [
        ExplosionEffect.BIG_BOMB, ExplosionEffect.CROSS, ExplosionEffect.BIG_CROSS, ExplosionEffect.CROSS_DIAGONAL,
        ExplosionEffect.ICE_CREAM_ROLL_BONUS,
    ];

    [Injected] protected GameField _field;

    /// <summary>Whether the level has any.</summary>
    protected bool _columns;

    // Setting up

    /// <summary>Lets the cells of a column, which the level names on one of them, share its data.</summary>
    public virtual void setupSource()
    {
        foreach (var anchor in _field.selectCells(CellSelector.COLUMN_CELLS, SelectType.ALL_FIELD))
        {
            var column = anchor.columnData!;
            _columns = true;
            column.direction = getDirection(anchor);
            column.health = column.area.Count + 1;
            column.area.Insert(0, new Position(anchor.posX, anchor.posY));
            foreach (var place in column.area) cover(column, place);
        }
    }

    void cover(ColumnData column, Position place)
    {
        if (_field.getCell(place.x, place.y) is not { stone: { } stone } cell)
            throw new FormatException($"A column can't stand at {place.x}, {place.y}.");

        cell.columnData = column;
        column.cells[cell] = true;
        if (stone.stoneType == StoneType.RANDOM) stone.stoneType = StoneType.EMPTY_COLUMN;
    }

    /// <summary>From the second cell to the one that has the data.</summary>
    public static Direction? getDirection(GameCell cell) => cell.columnData!.area is [var next, ..]
        ? Direction.getDirection(Math.Sign(cell.posX - next.x), Math.Sign(cell.posY - next.y))
        : Direction.TOP;

    // What a blast reaches

    /// <summary>Takes out what columns keep from a blast, and the cells of a column but for one.</summary>
    /// <param name="gameStones">Those whose blast it is, the one from which it comes first.</param>
    public virtual void filterExplodeStones(List<GameStone> gameStones, List<GameStone>? explodedStones, ExplosionEffect? effect)
    {
        if (!_columns || explodedStones == null) return;

        var hit = new HashSet<ColumnData>();
        explodedStones.RemoveAll(stone => isKept(stone, gameStones[0], hit));
        stopWave(gameStones, explodedStones, effect);
    }

    bool isKept(GameStone stone, GameStone source, HashSet<ColumnData> hit)
    {
        if (_field.getCell(stone.posX, stone.posY) is not { columnData: { } column } cell) return false;
        if (stone.explodeIteration < getSumLevel(cell, stone)) return false;
        return !availableExplode(stone) || doubleExplodeByStone(source, column) || !hit.Add(column);
    }

    /// <summary>Whether a blast that comes from the stone has already hit the column.</summary>
    public virtual bool doubleExplodeByStone(GameStone stone, ColumnData columnData) => columnData.exploded.ContainsValue(stone);

    /// <summary>The hits that the cell's coverings and its stone take before the column feels any.</summary>
    public virtual int getSumLevel(GameCell cell, GameStone stone) => stone.getTotalLevel() + cell.getBlokersLevel();

    /// <summary>The stone stands in a column that a match beside it may damage; false on any other cell.</summary>
    public virtual bool availableExplode(GameStone stone)
    {
        if (!_columns || _field.getCell(stone.posX, stone.posY) is not { columnData: { } column } cell) return false;
        if (stone.explodedCount < stone.netLevel) return true;
        return column.health > 0 && column.cells[cell] && stone.explodeIteration >= getSumLevel(cell, stone) && !isLocked(column);
    }

    static bool isLocked(ColumnData column) => column.cells.Keys.Any(static cell => cell.stone is { isLock: true });

    /// <summary>Takes out what stands behind a column, as the blast sees it.</summary>
    public virtual void stopWave(List<GameStone> gameStones, List<GameStone> explodedStones, ExplosionEffect? effect)
    {
        var source = gameStones[0];
        if (!STOP_STONE_EFFECTS.Contains(source.effect) && (effect == null || !STOP_EXPLOSION_EFFECTS.Contains(effect))) return;

        var columns = _field.selectCells(CellSelector.COLUMN_WORK_CELLS, SelectType.ACTIVE_FIELD);
        explodedStones.RemoveAll(stone => columns.Exists(cell => isBetween(cell, stone, source)));
    }

    static bool isBetween(GameCell cell, GameStone stone, GameStone source)
    {
        var (toCellX, toCellY) = (cell.posX - stone.posX, cell.posY - stone.posY);
        var (toSourceX, toSourceY) = (source.posX - stone.posX, source.posY - stone.posY);
        return Direction.getDirectionDiagonal(toCellX, toCellY) is { } direction
            && direction == Direction.getDirectionDiagonal(toSourceX, toSourceY)
            && toCellX * toCellX + toCellY * toCellY < toSourceX * toSourceX + toSourceY * toSourceY;
    }

    // Damage

    /// <summary>Damages the columns that an explosion step reached.</summary>
    public virtual void update(List<Explosion> explosions)
    {
        if (!_columns) return;
        foreach (var explosion in explosions)
        {
            resetExplodeIteration(explosion);
            processed(explosion, null);
            resetExplodeIteration(explosion);
        }
    }

    public virtual void resetExplodeIteration(Explosion explosion)
    {
        explosion.stone.explodeIteration = 0;
        foreach (var child in explosion.explosions) resetExplodeIteration(child);
    }

    public virtual void processed(Explosion child, Explosion? parent)
    {
        if (child.markOnly) return;

        var stone = child.stone;
        stone.explodeIteration++;
        if (_field.getCell(stone.posX, stone.posY) is { columnData: { } column } cell
            && column.cells[cell] && getSumLevel(cell, stone) < stone.explodeIteration)
            damage(column, cell, child, (parent ?? child).stone);
        foreach (var caused in child.explosions) processed(caused, child);
    }

    void damage(ColumnData column, GameCell cell, Explosion explosion, GameStone hitter)
    {
        explosion.showView = true;
        column.cells[cell] = false;
        column.exploded[cell] = hitter;
        column.health--;
        explosion.addSubEffect(ConcreteEffect.COLUMN_DAMAGE, 0);
        if (column.health > 0) return;

        foreach (var covered in column.cells.Keys) clear(covered, explosion, isHit: covered == cell);
        explosion.addSubEffect(ConcreteEffect.COLUMN_DESTROY, 0);
    }

    /// <summary>Leaves an empty cell where the column stood, or who waited there to travel.</summary>
    void clear(GameCell cell, Explosion explosion, bool isHit)
    {
        var stone = cell.stone!;
        if (stone.stoneType == StoneType.MOTION) return;

        stone.stoneType = StoneType.EMPTY;
        stone.duplicate = false;
        if (isHit) return;

        explosion.addExplosion(stone);
        _field.removeStone(stone);
    }
}
