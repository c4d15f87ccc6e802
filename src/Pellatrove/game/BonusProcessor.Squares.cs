using com.morvane.pellatrove.analytics.commands;
using pellatrove.game.requirements;
using pellatrove.game.selector;

namespace pellatrove.game;

/// <summary>The stones that a square flies to: what the goals need first, plain stones last.</summary>
public partial class BonusProcessor
{
    public static readonly IStoneSelector[] LAYERS_AND_BLOCKERS_BEFORE_GOAL_ITEMS =
    [
        StoneSelector.ENERGY_STONES,
        StoneSelector.FISH,
        StoneSelector.MARK,
        StoneSelector.DESTRUCTABLE_PUDDLE,
        StoneSelector.GLASS,
        StoneSelector.TRIPLE_ICE,
        StoneSelector.DOUBLE_ICE,
        StoneSelector.SINGLE_ICE,
    ];

    static readonly IStoneSelector[] LAYERS_AND_BLOCKERS_AFTER_GOAL_ITEMS =
    [
        StoneSelector.SAND,
        StoneSelector.DESTRUCTABLE_INK,
        StoneSelector.INK_ELEMENT_STONES,
        StoneSelector.WATER,
        StoneSelector.NET,
        StoneSelector.AMBER,
        StoneSelector.DOUBLE_PLATE,
        StoneSelector.PLATE,
        StoneSelector.OTHER_BLOCKERS,
        StoneSelector.SWIRL_STONE,
        StoneSelector.MILK,
        StoneSelector.INKWELL,
        StoneSelector.COLUMN_WORK_STONE,
        StoneSelector.CHEST,
        StoneSelector.CLIMB_STONE,
        new GHOST(1),
    ];

    /// <summary>Chooses at most <paramref name="count"/> targets and adds, when an effect is given, a copy with it on each.</summary>
    /// <param name="stone">The square; none for the opponent and for painted cells.</param>
    /// <param name="skip">Stones that are no targets, nor is what stands in their places.</param>
    /// <param name="effect">What the square carries, with the kind of stone that it was taken from.</param>
    /// <param name="isRocket">Not a square, but something that flies like one.</param>
    /// <param name="cellColor">The colour that the blast paints.</param>
    /// <param name="otherStone">The partner in a swap.</param>
    public virtual List<GameStone> squareArray(
        GameStone? stone, int count, Dictionary<GameStone, bool>? skip = null,
        StoneEffect? effect = null, StoneType? stoneType = null,
        bool isRocket = false, CellColor? cellColor = null, GameStone? otherStone = null)
    {
        var selectors = getSquareSelectors(stone, isRocket, cellColor, otherStone);
        var stones = _field.prioritySelector(selectors, StoneSelector.NO_RUNES, count, skip);
        foreach (var target in stones)
            target.destroyFromSquare = true;
        if (effect != null)
            stones.AddRange(stones.ConvertAll(
                target => new GameStone(stoneType!, target.posX, target.posY, effect) { duplicate = true }));

        if (!_field.isUnit)
            _ed.dispatchEvent(new AnalyticsEvent(AnalyticsEvent.SQUARES_TO_ANALITICS, stones));
        return stones;
    }

    /// <summary>What a square looks for, most wanted first.</summary>
    public virtual List<IStoneSelector> getSquareSelectors(
        GameStone? stone, bool isRocket = false, CellColor? cellColor = null, GameStone? otherStone = null)
    {
        var selectors = new List<IStoneSelector>(40);
        addFlowers(selectors, isRocket ? null : stone, otherStone);
        if (_levelCompleteController.hasRequirment(RequirementTypes.STONE, StoneType.MOTION.name))
            selectors.Add(new MOTION_BLOCKERS(_field));
        if (needKeyDestroy())
            selectors.Add(StoneSelector.KEY_STONES);
        if (_levelCompleteController.hasRequirment(RequirementTypes.RUNE))
            selectors.Add(new TARGET_UNDER_RUNE(_field, _random.nextDouble()));

        selectors.AddRange(LAYERS_AND_BLOCKERS_BEFORE_GOAL_ITEMS);
        selectors.Add(new GEM_COLLECT(_levelCompleteController, _bossAIController, _field.player));
        selectors.AddRange(LAYERS_AND_BLOCKERS_AFTER_GOAL_ITEMS);

        if (_levelCompleteController.hasRequirment(RequirementTypes.CELL_COLOR))
            addPaintedCells(selectors, isRocket, cellColor, otherStone);
        selectors.Add(StoneSelector.PLATFORM_TRIGGER_STONES);
        if (!_levelCompleteController.hasRequirment(RequirementTypes.BONUS_BONUS))
            selectors.Add(StoneSelector.BONUS_NO_SWIPE);
        selectors.Add(StoneSelector.MOVABLE_NO_RUNES);
        return selectors;
    }

    /// <summary>Flowers that want the colour of a square or of its partner; any flower without a square.</summary>
    static void addFlowers(List<IStoneSelector> selectors, GameStone? square, GameStone? otherStone)
    {
        if (square == null)
        {
            selectors.Add(StoneSelector.FLOWER_STONES);
            return;
        }
        selectors.Add(new FLOWER_STONES_BY_TYPE(square));
        if (otherStone != null)
            selectors.Add(new FLOWER_STONES_BY_TYPE(otherStone));
    }

    /// <summary>Cells still to be painted. A blast that paints looks for them before anything else.</summary>
    void addPaintedCells(List<IStoneSelector> selectors, bool isRocket, CellColor? cellColor, GameStone? otherStone)
    {
        if (isRocket)
            selectors.Insert(
                cellColor == null ? selectors.Count : 0, new MOVABLE_NO_RUNES_NO_COLORS_OR_ENEMY(_field.player, cellColor));
        else if (cellColor != null)
            selectors.InsertRange(0, [StoneSelector.NO_COLORS_FOR_SQUARE, new COLORS_FOR_SQUARE(_field.player, cellColor)]);
        else
            selectors.AddRange(
                [new BONUS_COLORS_FOR_SQUARE(_field.player, otherStone), new COLORS_FOR_SQUARE(_field.player, null)]);
    }

    /// <summary>Whether something on the board takes a key.</summary>
    public virtual bool needKeyDestroy() =>
        _field.selectStones(StoneSelector.NEED_KEY_DESTROY, SelectType.ACTIVE_FIELD).Count > 0;
}
