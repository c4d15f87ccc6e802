using injection;

namespace pellatrove.game.controllers;

/// <summary>
/// Cells that wear one of two paints. A match that touches paint spreads it over all its cells, and blasts carry it on. Where
/// both meet, the one of the side whose turn it is wins.
/// </summary>
public class CellColorController
{
    [Injected] protected GameField _field;
    [Injected] protected LevelCounter _counter;

    /// <summary>How many cells of each colour the last step has added.</summary>
    protected readonly Dictionary<CellColor, int> _counts = CellColor.LIST.Values.ToDictionary(static color => color, static _ => 0);

    /// <summary>False as long as nothing on the board has ever been painted.</summary>
    protected bool _isPainted;

    CellColor? _lastClolor;

    CellColor own => _field.player ? CellColor.LIGHT : CellColor.DARKNESS;

    /// <summary>Counts the painted cells of the whole board.</summary>
    public virtual void updateCountOnField()
    {
        _isPainted = false;
        foreach (var color in CellColor.LIST.Values)
        {
            var count = 0;
            for (var x = 0; x < _field.width; x++)
                for (var y = 0; y < _field.height; y++)
                {
                    if (_field.getCell(x, y) is not { } cell || cell.cellColor != color) continue;
                    _isPainted = true;
                    if (!cell.isNull && cell.stone != null) count++;
                }
            if (count != _counter.getValue(color.nameColor)) _counter.setCounterValue(color.nameColor, count);
        }
    }

    /// <summary>The cells that the last step painted in a colour, less those that lost it.</summary>
    public virtual int diffCount(CellColor color) => _counts[color];

    /// <summary>The light colour, if the last match of a player or the last blast of two bonuses painted anything.</summary>
    public virtual CellColor? getLastClolor() => _lastClolor;

    // A step

    /// <summary>Paints the cells that an explosion step touched.</summary>
    /// <param name="combinations">What each of the explosions comes from; none for what chests drop.</param>
    public virtual void update(List<Explosion> explosions, List<Combination>? combinations)
    {
        foreach (var color in CellColor.LIST.Values) _counts[color] = 0;
        if (!_isPainted && combinations != null && !combinations.Exists(static combination => combination.cellColor != null)) return;

        var common = isSuperExplosions(explosions, combinations);
        if (availableProcess(combinations))
            foreach (var explosion in explosions)
            {
                var updateLast = explosion.userMarch || explosion.isSuper;
                if (updateLast) _lastClolor = null;
                updateProcessor(explosion, common, updateLast);
            }
        foreach (var color in CellColor.LIST.Values) updateColorCount(color);
    }

    /// <summary>Bonuses that come with the start of a level paint nothing, nor do those of an opponent without a colour.</summary>
    public virtual bool availableProcess(List<Combination>? combinations) => combinations?.Exists(static combination =>
        combination.effect == ExplosionEffect.SQUARE_START_BOOSTER || combination.effect == ExplosionEffect.SPAWN_START_BOOSTER
        || combination is { cellColor: null } && combination.effect == ExplosionEffect.BOSS_AI_BONUS) != true;

    /// <summary>The colour that everything in a step gets, because two bonuses lay on it or because it was chosen.</summary>
    public virtual CellColor? isSuperExplosions(List<Explosion> explosions, List<Combination>? combinations)
    {
        if (combinations == null) return null;
        foreach (var combination in combinations)
        {
            if (combination.effect == ExplosionEffect.SWIPE) return null;
            if (combination.effect == ExplosionEffect.BOSS_AI_BONUS && combination.cellColor is { } chosen) return chosen;
        }

        CellColor? result = null, sample = null;
        for (var i = 0; i < explosions.Count; i++)
        {
            if (!explosions[i].isSuper) continue;

            var stone = explosions[i].stone;
            if (sample == null) result = colorChange(result, sample = checkStone(stone));
            if (combinations[i].direction is { } direction
                && _field.getStoneNear(stone.posX, stone.posY, direction, SelectType.ACTIVE_FIELD) is { } partner)
                result = colorChange(result, sample = checkStone(partner));
        }
        return result;
    }

    /// <summary>Paints the cells of a tree of explosions.</summary>
    /// <param name="color">What is carried to it.</param>
    /// <param name="updateLast">See <see cref="getLastClolor"/>.</param>
    public virtual void updateProcessor(Explosion explosion, CellColor? color, bool updateLast)
    {
        var isChest = explosion.effect == ExplosionEffect.CHEST;
        if (isChest) color = _field.getCell(explosion.posX, explosion.posY)?.cellColor;
        else setCellColor(explosion, color = mix(explosion, color));

        var isPath = explosion.effect == ExplosionEffect.SWIPE || Array.IndexOf(ExplosionEffect.ROLLED, explosion.effect) >= 0;
        foreach (var child in explosion.explosions)
        {
            var dropped = isChest ? CellColor.getColor(child.spawnStone?.spawnCellColor) : null;
            if (color == null && isPath) color = checkStone(child.stone);
            else color = dropped ?? color;

            setCellColor(child, color);
            if (child.explosions.Count > 0) updateProcessor(child, color, updateLast);
            if (dropped == null) continue;

            // What else comes out of the chest has no paint with it.
            setLastColor(color, updateLast);
            color = null;
        }
        setLastColor(color, updateLast);
    }

    /// <summary>What the stones of a match bring together. Those that only a blast reaches bring nothing.</summary>
    CellColor? mix(Explosion explosion, CellColor? color)
    {
        color = colorChange(checkStone(explosion.stone, explosion.effect), color);
        if (explosion.effect == ExplosionEffect.SWIPE || explosion.effect == ExplosionEffect.EXCALIBUR) return color;

        foreach (var child in explosion.explosions)
            if (child.parentEffect == ExplosionEffect.NONE || child.parentEffect == ExplosionEffect.KEY
                || child.parentEffect == ExplosionEffect.ENERGY)
                color = colorChange(checkStone(child.stone), color);
        return color;
    }

    public virtual void setLastColor(CellColor? color, bool updateLast)
    {
        if (updateLast && color == CellColor.LIGHT) _lastClolor ??= color;
    }

    /// <summary>Of two colours, that of the side whose turn it is.</summary>
    public virtual CellColor? colorChange(CellColor? cellColor, CellColor? color) =>
        cellColor != null && color != null && cellColor != color ? own : color ?? cellColor;

    /// <summary>Paints the cell of an explosion, unless something lies between it and the paint.</summary>
    public virtual void setCellColor(Explosion explosion, CellColor? color)
    {
        if (color == null || !canBePainted(explosion.stone)) return;
        if (_field.getCell(explosion.posX, explosion.posY) is not { } cell || !isOpen(cell) || cell.cellColor == color) return;

        if (cell.cellColor != null) _counts[cell.cellColor]--;
        _counts[color]++;
        cell.cellColor = color;
        _isPainted = true;
        explosion.addSubEffect(ConcreteEffect.COLOR, color == CellColor.LIGHT ? 1 : 2);
    }

    static bool canBePainted(GameStone stone)
    {
        if (stone.duplicate || stone.isInkElement) return false;
        var kind = stone.stoneType;
        return kind == StoneType.SWIPE || stone.isMovable() && kind != StoneType.SWIRL || stone.afterRemove && kind == StoneType.EMPTY;
    }

    public virtual void updateColorCount(CellColor color)
    {
        if (diffCount(color) != 0) _counter.addCounterValue(color.nameColor, diffCount(color));
    }

    // What gives paint

    static bool isOpen(GameCell cell) =>
        !cell.hasIce() && !cell.hasInk() && !cell.hasPuddle() && !cell.mirror && !cell.workColumn();

    /// <summary>The colour that the cell of a stone gives, if any.</summary>
    public virtual CellColor? checkStone(GameStone stone, ExplosionEffect? effect = null) =>
        _field.getCell(stone.posX, stone.posY) is { cellColor: { } color } cell && isOpen(cell)
        && availableStone(stone) && (cell.stone == null || availableStone(cell.stone, effect))
            ? color
            : null;

    /// <summary>Whether paint comes through a stone. A net only keeps it from blasts.</summary>
    public virtual bool availableStone(GameStone stone, ExplosionEffect? effect = null)
    {
        var kind = stone.stoneType;
        return !stone.isAmber && !stone.isInkElement && !stone.isSand
            && !(stone.isNet && effect != null && effect != ExplosionEffect.NONE)
            && !kind.barrier && kind != StoneType.SWIRL && kind != StoneType.MILK;
    }

    /// <summary>The colour that a blast paints, if any.</summary>
    public virtual CellColor? distributeColorExplosions(Explosion explosion) => colorExplosion(explosion);

    /// <summary>The colour that an explosion finds in its cells, or that its stone has brought out of a chest.</summary>
    public virtual CellColor? colorExplosion(Explosion explosion)
    {
        if (CellColor.getColor(explosion.spawnStone?.spawnCellColor) is { } brought) return brought;

        var color = checkStone(explosion.stone);
        foreach (var child in explosion.explosions) color = colorChange(color, checkStone(child.stone));
        return explosion.otherStone == null ? color : colorChange(color, checkStone(explosion.otherStone));
    }

    /// <summary>The colour of the first of the stones that gives one.</summary>
    public virtual CellColor? distributeColorStones(List<GameStone> stones) =>
        stones.Select(stone => checkStone(stone)).FirstOrDefault(static color => color != null);
}
