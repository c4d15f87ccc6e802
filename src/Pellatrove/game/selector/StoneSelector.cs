/*
 * Holds the shared yes-or-no tests with which the game picks stones and cells of the board. A
 * StoneCondition judges a stone alone, while a CellCondition gets the whole cell, for rules that
 * also depend on holes, columns, paint or mirrors. The conditions here wrap lambdas that read the
 * board when they are asked, so an answer holds only for that moment. Whether a test reads
 * stoneType or getStoneType() decides how a coloured stone with an effect is treated.
 */
namespace pellatrove.game.selector;

/// <summary>
/// What the game asks about the stones of its board. These selectors are shared; those that take arguments, such as
/// <see cref="BY_STONE_TYPE"/>, are classes of this namespace and made where they are needed.
/// A stone's stoneType is what it counts as (a red stone with a super effect is a SUPER), getStoneType() what it is.
/// </summary>
public static partial class StoneSelector
{
    public static readonly StoneCondition ALL = new(stone => stone.stoneType != StoneType.EMPTY);
    public static readonly StoneCondition ALL_WITH_EMPTY = new(stone => true);
    public static readonly StoneCondition EMPTY_STONES = new(stone => stone.stoneType == StoneType.EMPTY);
    /// <summary>
    /// Reads getStoneType(), so a red stone with a super effect is judged as red here, whereas
    /// FOR_BONUS reads stoneType and judges the same stone as SUPER.
    /// </summary>
    public static readonly StoneCondition REGULAR_STONES = new(stone => stone.getStoneType().regular);
    public static readonly StoneCondition RANDOM_TYPE_STONES = new(stone => stone.getStoneType() == StoneType.RANDOM);
    public static readonly StoneCondition CAN_MATCH = new(stone => stone.stoneType.canMatch);
    public static readonly StoneCondition MARK = new(stone => stone.mark);

    // Movement

    public static readonly StoneCondition MOVABLE = new(stone => stone.isMovable());

    public static readonly StoneCondition MOVABLE_FOR_BLINK = new(stone =>
        stone.isMovable() && stone.stoneType != StoneType.CRAFT);

    public static readonly StoneCondition MOVABLE_NO_RUNES = new(stone =>
        stone.isMovable() && !stone.isIndestructible() && !stone.getStoneType().rune);

    /// <summary>
    /// Wider than MOVABLE_NO_RUNES: it asks neither for mobility nor for the rune flag of the type.
    /// </summary>
    public static readonly StoneCondition NO_RUNES = new(stone => !stone.isIndestructible());

    /// <summary>
    /// Needs the cell because a movable stone still fails while workColumn() holds. A null stone
    /// fails the pattern before isMovable() is called.
    /// </summary>
    public static readonly CellCondition FALLABLE = new(cell =>
        !cell.workColumn() && cell.getStone() is { } stone && stone.isMovable());

    public static readonly StoneCondition ALLOWED_MOVE = new(stone =>
        stone.getStoneType() != StoneType.EMPTY && stone.allowedMove);

    /// <summary>
    /// An empty place is a stone of type EMPTY, not a null; a cell whose getStone() is null fails.
    /// </summary>
    public static readonly CellCondition EMPTY_ALLOW_MOVE = new(cell =>
        !cell.isNull && !cell.workColumn() && cell.getStone() is { allowedMove: true, underMotion: false } stone
        && stone.getStoneType() == StoneType.EMPTY);

    /// <summary>
    /// The motion test stands outside the brackets to bind both kinds: an EMPTY stone under motion
    /// fails just as a movable one does.
    /// </summary>
    public static readonly StoneCondition EMPTY_OR_MOABLE = new(stone =>
        !stone.underMotion && (stone.getStoneType() == StoneType.EMPTY || stone.isMovable()));

    public static readonly StoneCondition MOVED = new(stone =>
        stone.stoneType != StoneType.EMPTY && stone.movePath.Count > 0);

    public static readonly StoneCondition CREATED = new(stone =>
        stone.stoneType != StoneType.EMPTY && stone.isNew && !stone.isDetermined);

    /// <summary>
    /// A mark, an effect, motion or one of the four covers in isUncovered rules a stone out;
    /// isMovable() is not asked.
    /// </summary>
    public static readonly StoneCondition SHUFFLE_STONES = new(stone =>
        stone.getStoneType().regular && !stone.mark && stone.effect == StoneEffect.NONE
        && !stone.underMotion && isUncovered(stone));

    // Bonus stones and other effects

    public static readonly StoneCondition BONUS = new(stone =>
        stone.stoneType != StoneType.EMPTY && StoneEffect.isBonus(stone.effect));

    public static readonly StoneCondition BONUS_NO_SWIPE = new(stone =>
        BONUS.checkStone(stone) && stone.effect != StoneEffect.SWIPE);

    /// <summary>
    /// BonusState turns stones that pass into line bonuses, and BonusGenerator reads the gift's
    /// colour from them, so a change here reaches both.
    /// </summary>
    public static readonly StoneCondition FOR_BONUS = new(stone =>
        !stone.isDelayedExplosion() && stone.isMovable() && stone.stoneType.regular);

    public static readonly StoneCondition SQUARE_STONE = new(stone => stone.effect == StoneEffect.SQUARE);
    public static readonly StoneCondition SUPER_STONE = new(stone => stone.effect == StoneEffect.SUPER);

    public static readonly StoneCondition SWIPE_STONE = new(stone =>
        stone.stoneType == StoneType.SWIPE && stone.isMovable());

    public static readonly StoneCondition ICE_CREAM_MOVABLE = new(stone =>
        stone.effect == StoneEffect.ICE_CREAM && stone.isMovable());

    public static readonly StoneCondition ENERGY_STONES = new(stone => stone.effect == StoneEffect.ENERGY);

    public static readonly StoneCondition KEY_STONES = new(stone =>
        stone.stoneType != StoneType.EMPTY && stone.effect == StoneEffect.KEY);

    public static readonly StoneCondition DELAYED_EXPLOSION = new(stone =>
        stone.stoneType != StoneType.EMPTY && stone.isDelayedExplosion());

    /// <summary>
    /// A chest passes by its kind only at level 3, but a mark lets it through at other levels.
    /// </summary>
    public static readonly StoneCondition ANIMATED_STONES = new(stone =>
        stone.stoneType == StoneType.GHOST || stone.mark
        || (stone.getStoneType() == StoneType.CHEST && stone.getLevel() == 3));

    // Painted cells

    public static readonly CellCondition CELL_COLOR_1 = new(cell => cell.cellColor == CellColor.LIGHT);
    public static readonly CellCondition CELL_COLOR_2 = new(cell => cell.cellColor == CellColor.DARKNESS);
    public static readonly CellCondition CELL_COLORS = new(cell => cell.cellColor != null);

    public static readonly CellCondition NO_COLORS_FOR_SQUARE = new(cell =>
        cell.cellColor == null && !cell.mirror
        && cell.getStone() is { } stone && stone.isMovable() && !stone.getStoneType().rune);

    /// <summary>Whether neither net, amber, sand nor ink lies on the stone.</summary>
    internal static bool isUncovered(GameStone stone) =>
        !stone.isNet && !stone.isAmber && !stone.isSand && !stone.isInkElement;
}
