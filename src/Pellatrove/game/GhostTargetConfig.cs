namespace pellatrove.game;

/// <summary>A kind of target that ghosts go for: a stone, a bonus, a layer of a cell. Levels name them by number.</summary>
public class GhostTargetConfig(
    int id, bool active, string label,
    StoneType? stoneType = null, List<StoneEffect>? stoneEffects = null, bool stoneMark = false,
    int cellPuddle = 0, int cellIceLevel = 0, int cellCellColor = 0, int cellInkLevel = 0, int cellRoadType = 0,
    bool isPoster = false)
{
    public static readonly List<GhostTargetConfig> LIST =
    [
        new(1, true, "Красный", StoneType.RED),
        new(2, true, "Оранжевый", StoneType.ORANGE),
        new(3, true, "Желтый", StoneType.YELLOW),
        new(4, true, "Зеленый", StoneType.GREEN),
        new(5, true, "Синий", StoneType.BLUE),
        new(6, true, "Фиолетовый", StoneType.PURPLE),
        new(7, true, "Розовый", StoneType.PINK),
        new(8, true, "Крафт", StoneType.CRAFT),
        new(10, true, "Линии", stoneEffects: [StoneEffect.VERTICAL, StoneEffect.HORIZONTAL]),
        new(11, true, "Бомбы", stoneEffects: [StoneEffect.BOMB]),
        new(12, true, "Супер", stoneEffects: [StoneEffect.SUPER]),
        new(13, true, "Пудра", stoneEffects: [StoneEffect.SWIPE]),
        new(14, true, "Камень-кот", stoneEffects: [StoneEffect.SQUARE]),
        new(15, true, "Ключ", stoneEffects: [StoneEffect.KEY]),
        new(16, true, "Бабочка", stoneEffects: [StoneEffect.CLIMB]),
        new(17, true, "Ноты/Корм", stoneEffects: [StoneEffect.ENERGY]),
        new(25, true, "Диагональные", stoneEffects: [StoneEffect.DIAGONAL]),
        new(18, true, "Бант", stoneMark: true),
        new(19, true, "Бриллианты/Лужа", cellPuddle: 1),
        new(20, true, "Пыль", cellIceLevel: 1),
        new(21, true, "Цветная я-ка", cellCellColor: 1),
        new(22, true, "Чернила", cellInkLevel: 1),
        new(23, true, "Тропинка Музы", cellRoadType: 1),
        new(24, true, "Плакаты", isPoster: true),
        new(26, true, "Мороженое", stoneEffects: [StoneEffect.ICE_CREAM]),
    ];

    static readonly List<GhostTargetConfig> ACTIVE_ITEMS = LIST.FindAll(target => target.active);
    static readonly Dictionary<int, GhostTargetConfig> ITEMS_BY_ID = LIST.ToDictionary(target => target.id);

    public int id { get; } = id;
    public bool active { get; } = active;
    public string label { get; } = label;
    public object? icon => null;
    public int cellRoadType { get; } = cellRoadType;

    public static List<GhostTargetConfig> getActiveItems() => ACTIVE_ITEMS;

    public static GhostTargetConfig? getByID(int id) => ITEMS_BY_ID.GetValueOrDefault(id);

    public bool isMuseRoad() => cellRoadType > 0;

    /// <summary>Whether a cell, or else the stone on it, is such a target.</summary>
    public virtual bool matchCellAndStone(GameCell cell, GameStone? stone)
    {
        if (isPoster)
            return cell.getActivePoster();
        if (isMuseRoad())
            return cell.isRoad;
        if (cellInkLevel > 0)
            return cell.hasInk();
        if (cellCellColor > 0)
            return cell.cellColor != null;
        if (cellIceLevel > 0)
            return cell.hasIce();
        if (cellPuddle > 0)
            return cell.hasPuddle();
        return stone != null && matchStone(stone);
    }

    public virtual string toString() => label;

    public override string ToString() => toString();

    bool matchStone(GameStone stone)
    {
        if (stoneMark)
            return stone.mark;
        if (stoneEffects != null)
            return stoneEffects.Contains(stone.effect);
        return stoneType != null && stone.stoneType == stoneType;
    }
}
