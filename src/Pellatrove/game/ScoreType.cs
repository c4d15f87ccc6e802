/*
 * Offers a closed set of score kinds, each with a colour and a name for display in text. The
 * constructor is private, so the static fields are the only instances, and they are compared by
 * reference: two kinds with the same colour, such as NET and AMBER, remain different.
 * ScoreController picks one for each Score that it creates.
 */
using System.Runtime.CompilerServices;

namespace pellatrove.game;

/// <summary>What points were given for; decides the colour of the number that shows them.</summary>
public sealed class ScoreType
{
    /// <summary>
    /// Shared by the blasts of bonus stones; as red, green and blue it is 215, 0 and 107.
    /// </summary>
    const int BONUS_COLOR = 0xD7006B;
    const int ITEM_COLOR = 0x00CDFA;

    /// <summary>
    /// The fallback of getScoreTypeByStone for kinds that are not regular, also used for motion and
    /// for energy that is no goal. At 204 in each channel it is a light grey.
    /// </summary>
    public static readonly ScoreType WHITE = new(0xCCCCCC);
    public static readonly ScoreType RED = new(0xFF3300);
    public static readonly ScoreType BLUE = new(0x0066BB);
    public static readonly ScoreType GREEN = new(0x33AA00);
    public static readonly ScoreType YELLOW = new(0xFFFF33);
    public static readonly ScoreType ORANGE = new(0xFF6600);
    public static readonly ScoreType PURPLE = new(0x9933FF);
    public static readonly ScoreType PINK = new(0xFF57C4);
    public static readonly ScoreType PLATE = new(0xCC771A);
    public static readonly ScoreType WATER = new(ITEM_COLOR);
    public static readonly ScoreType ICE = new(0xAAAAAA);
    public static readonly ScoreType NET = new(0xEBA95F);
    public static readonly ScoreType AMBER = new(0xEBA95F);
    public static readonly ScoreType RUNE = new(ITEM_COLOR);
    public static readonly ScoreType MARK = new(ITEM_COLOR);
    public static readonly ScoreType COLOR = new(ITEM_COLOR);
    public static readonly ScoreType COLUMN = new(ITEM_COLOR);

    /// <summary>
    /// Colours the blast itself. Points for making a bonus stone use the type of the stone's kind
    /// instead.
    /// </summary>
    public static readonly ScoreType LINE = new(BONUS_COLOR);
    public static readonly ScoreType CROSS = new(BONUS_COLOR);
    public static readonly ScoreType BOMB = new(BONUS_COLOR);
    public static readonly ScoreType BIG_CROSS = new(BONUS_COLOR);
    public static readonly ScoreType SUPER = new(BONUS_COLOR);
    public static readonly ScoreType SUPER_LINE = new(BONUS_COLOR);
    public static readonly ScoreType SUPER_DIAGONAL = new(BONUS_COLOR);
    public static readonly ScoreType CLEW = new(BONUS_COLOR);
    public static readonly ScoreType ICE_CREAM_SUPER = new(BONUS_COLOR);

    public static readonly ScoreType SAND = new(ITEM_COLOR);
    public static readonly ScoreType INKWELL = new(ITEM_COLOR);
    public static readonly ScoreType INK_ELEMENT = new(ITEM_COLOR);
    public static readonly ScoreType INK = new(ITEM_COLOR);
    public static readonly ScoreType LOCK = new(ITEM_COLOR);
    public static readonly ScoreType HORN = new(ITEM_COLOR);
    public static readonly ScoreType SWIRL = new(ITEM_COLOR);
    public static readonly ScoreType CHEST = new(ITEM_COLOR);
    public static readonly ScoreType PUDDLE = new(ITEM_COLOR);
    public static readonly ScoreType CRAFT = new(ITEM_COLOR);
    public static readonly ScoreType FISH = new(ITEM_COLOR);
    /// <summary>
    /// Given for a blast, yet shown in the item colour and not in that of the bonus blasts.
    /// </summary>
    public static readonly ScoreType SQUARE = new(ITEM_COLOR);
    public static readonly ScoreType MILK = new(ITEM_COLOR);
    public static readonly ScoreType KEY = new(ITEM_COLOR);
    public static readonly ScoreType ENERGY = new(ITEM_COLOR);
    public static readonly ScoreType CLIMB = new(ITEM_COLOR);
    public static readonly ScoreType GHOST = new(ITEM_COLOR);
    public static readonly ScoreType FLOWER = new(ITEM_COLOR);
    public static readonly ScoreType SWIPE = new(ITEM_COLOR);

    readonly string _name;

    /// <summary>
    /// The compiler fills in the name of the field being initialised, so RED gets "RED" without
    /// passing it. Renaming a field therefore changes its text as well.
    /// </summary>
    ScoreType(int color, [CallerMemberName] string name = "") => (this.color, _name) = (color, name);

    /// <summary>Red, green and blue, eight bits each.</summary>
    public int color { get; }

    /// <summary>
    /// The doubled braces print as single ones, which gives ScoreType{RED} for RED.
    /// </summary>
    public string toString() => $"ScoreType{{{_name}}}";

    public override string ToString() => toString();
}
