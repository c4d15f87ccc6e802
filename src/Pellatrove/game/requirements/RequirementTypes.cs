/*
 * Holds the strings that goals in level data are compared with, so that the code spells each in
 * one place. `LevelRequirement` picks dialog headings by them and takes a goal's name from them,
 * and checkers use them to say which type they serve. The two sets match whole words, case
 * included: `TYPES` holds just the goal types, while `ALL` drops the broad ones and adds stones,
 * colours, bonus pairs and coverings. The words must stay constants, since `LevelRequirement` uses
 * some of them in patterns.
 */
namespace pellatrove.game.requirements;

/// <summary>The words by which level data names goals.</summary>
public static class RequirementTypes
{
    // Types of goals

    public const string MOVES = "moves";
    public const string ICE = "ice";
    public const string PUDDLE = "puddle";
    public const string FISH = "fish";
    public const string MARK = "mark";
    public const string SCORES = "scores";
    /// <summary>
    /// `LevelRequirement.isSpreading` is true for this type and for `INK_ELEMENT`.
    /// </summary>
    public const string WATER = "water";
    public const string POSTER = "poster";
    /// <summary>
    /// Fights are sorted to the front when a heading is chosen: the goals `ice` and `boss_fight`,
    /// in that order, give `bossfight_start` and not `cleanup_start`.
    /// </summary>
    public const string BOSS_FIGHT = "boss_fight";
    public const string BOSS_AI = "boss_ai";
    public const string RUNE_AREA = "rune_area";
    public const string INK_ELEMENT = "ink_element";
    public const string MOTION_IN_PORTAL = "motion_in_portal";
    public const string MOTION_AREA = "motion_area";
    /// <summary>
    /// The value is not the constant's name in small letters: data has to say `flower_levels`.
    /// </summary>
    public const string FLOWER = "flower_levels";
    public const string MOTION_BY_TYPE = "motion_stone";
    public const string COLUMN = "column";
    /// <summary>
    /// Not in `ALL`, so the goal is named by its subtype, such as `colorCell1`. As a goal of a
    /// `boss_ai` opponent, it can also be won by leaving the player no cell of his colour.
    /// </summary>
    public const string CELL_COLOR = "cell_color";
    public const string RUNE = "rune";
    /// <summary>
    /// `createName` passes over this word because `ALL` lacks it: a goal of type `stone` with the
    /// stone `red` and no subtype is called `red`.
    /// </summary>
    public const string STONE = "stone";
    public const string BONUS = "bonus";
    public const string BONUS_BONUS = "bonus_bonus";
    public const string MILK = "milk";
    public const string BLOCKER = "blocker";

    /// <summary>The types that a goal can have.</summary>
    public static readonly HashSet<string> TYPES =
    [
        MOVES, ICE, PUDDLE, FISH, MARK, SCORES, WATER, POSTER, BOSS_FIGHT, BOSS_AI, RUNE_AREA, INK_ELEMENT, MOTION_IN_PORTAL,
        MOTION_AREA, FLOWER, MOTION_BY_TYPE, COLUMN, CELL_COLOR, RUNE, STONE, BONUS, BONUS_BONUS, MILK, BLOCKER,
    ];

    // Colours of cells

    public const string LIGHT = "colorCell1";
    public const string DARKNESS = "colorCell2";

    // Kinds of stones

    public const string RUNE_CLAW = "rune_claw";
    public const string RUNE_BALL = "rune_ball";
    public const string RUNE_PAW = "rune_paw";
    public const string RUNE_EYE = "rune_eye";
    public const string RED = "red";
    public const string ORANGE = "orange";
    public const string YELLOW = "yellow";
    public const string GREEN = "green";
    public const string BLUE = "blue";
    public const string PURPLE = "purple";
    public const string PINK = "pink";
    public const string PLATE = "plate";
    public const string SWIRL = "swirl";
    public const string LOCK = "lock";
    public const string HORN = "horn";
    public const string CRAFT = "craft";
    public const string INKWELL = "inkwell";

    // Bonus stones, alone and in pairs

    public const string LINE = "line";
    public const string BOMB = "bomb";
    public const string DIAGONAL = "diagonal";
    public const string SUPER = "super";
    public const string ICE_CREAM = "iceCream";
    public const string SQUARE = "square";
    public const string SWIPE = "swipe";
    public const string KEY = "key";
    public const string ENERGY = "energy";
    public const string CLIMB = "climb";
    /// <summary>
    /// Reached as a name through the subtype: `bonus_bonus` is not in `ALL`, so `createName` goes
    /// on to `lineLine`.
    /// </summary>
    public const string LINE_LINE = "lineLine";
    public const string LINE_SQUARE = "lineSquare";
    public const string LINE_BOMB = "lineBomb";
    public const string LINE_SUPER = "lineSuper";
    public const string BOMB_SQUARE = "bombSquare";
    public const string BOMB_BOMB = "bombBomb";
    public const string BOMB_SUPER = "bombSuper";
    public const string SQUARE_SQUARE = "squareSquare";
    public const string SQUARE_SUPER = "squareSuper";
    public const string SUPER_SUPER = "superSuper";

    // Milk and coverings

    public const string MILK_2 = "effect_milk_2";
    public const string MILK_3 = "effect_milk_3";
    /// <summary>
    /// Matched as a whole, prefix included; `net` alone would name no goal.
    /// </summary>
    public const string NET = "destroyNet";
    public const string AMBER = "destroyAmber";
    public const string SAND = "destroySand";

    /// <summary>The words that may name a goal. The seven types left out say too little without their subtype or stone.</summary>
    public static readonly HashSet<string> ALL =
    [
        MOVES, ICE, PUDDLE, FISH, MARK, SCORES, WATER, POSTER, BOSS_FIGHT, BOSS_AI, RUNE_AREA, INK_ELEMENT, MOTION_IN_PORTAL,
        MOTION_AREA, FLOWER, MOTION_BY_TYPE, COLUMN, LIGHT, DARKNESS, RUNE_CLAW, RUNE_BALL, RUNE_PAW, RUNE_EYE, RED, ORANGE,
        YELLOW, GREEN, BLUE, PURPLE, PINK, PLATE, SWIRL, LOCK, HORN, CRAFT, INKWELL, LINE, BOMB, DIAGONAL, SUPER, ICE_CREAM,
        SQUARE, SWIPE, KEY, ENERGY, CLIMB, LINE_LINE, LINE_SQUARE, LINE_BOMB, LINE_SUPER, BOMB_SQUARE, BOMB_BOMB, BOMB_SUPER,
        SQUARE_SQUARE, SQUARE_SUPER, SUPER_SUPER, MILK_2, MILK_3, NET, AMBER, SAND,
    ];
}
