namespace pellatrove.game;

/// <summary>What a stone carries besides its kind: bonuses and the marks of mechanics. Compared by reference.</summary>
public sealed class StoneEffect
{
    // Stands above the effects, because they take their numbers from it.
    static int ID_HELPER = 1;

    public static readonly StoneEffect NONE = new("effect_none", 7);
    public static readonly StoneEffect VERTICAL = new("effect_vertical", 5);
    public static readonly StoneEffect HORIZONTAL = new("effect_horizontal", 5);
    public static readonly StoneEffect BOMB = new("effect_bomb", 4);
    public static readonly StoneEffect SQUARE = new("effect_square", 6);
    public static readonly StoneEffect DIAGONAL = new("effect_diagonal_cross", 3);
    public static readonly StoneEffect BIG_BOMB = new("effect_big_bomb");
    public static readonly StoneEffect SUPER = new("effect_super", 2);
    public static readonly StoneEffect ICE_CREAM = new("effect_ice_cream", 1);
    public static readonly StoneEffect CLEW = new("effect_claw");
    public static readonly StoneEffect VERTICAL_SUPER = new("effect_vertical_super");
    public static readonly StoneEffect HORIZONTAL_SUPER = new("effect_horizontal_super");
    public static readonly StoneEffect MILK_2 = new("effect_milk_2");
    public static readonly StoneEffect MILK_3 = new("effect_milk_3");
    public static readonly StoneEffect SQUARE_BOMB = new("effect_square_bomb");
    public static readonly StoneEffect SQUARE_VERTICAL = new("effect_square_vertical");
    public static readonly StoneEffect SQUARE_HORIZONTAL = new("effect_square_horizontal");
    public static readonly StoneEffect SUPER_BOMB = new("super_bomb");
    public static readonly StoneEffect SWIPE = new("effect_swipe", 3);
    public static readonly StoneEffect KEY = new("effect_key");
    public static readonly StoneEffect ENERGY = new("effect_energy");
    public static readonly StoneEffect CLIMB = new("effect_climb");
    public static readonly StoneEffect FLOWER_1 = new("effect_flower_1");
    public static readonly StoneEffect FLOWER_2 = new("effect_flower_2");
    public static readonly StoneEffect FLOWER_3 = new("effect_flower_3");
    public static readonly StoneEffect MOTION_1 = new("effect_motion_1");
    public static readonly StoneEffect MOTION_2 = new("effect_motion_2");
    public static readonly StoneEffect MOTION_3 = new("effect_motion_3");
    public static readonly StoneEffect MOTION_4 = new("effect_motion_4");
    public static readonly StoneEffect MOTION_5 = new("effect_motion_5");

    /// <summary>In level data, a line of either direction.</summary>
    public static readonly StoneEffect VIRTUAL_LINE = new("effect_line");

    /// <summary>The effects that level data can name; the others come from the rules only.</summary>
    public static readonly Dictionary<string, StoneEffect> all = byName(
        NONE, VERTICAL, HORIZONTAL, BOMB, SQUARE, DIAGONAL, SUPER, ICE_CREAM, MILK_2, MILK_3, SWIPE, KEY, ENERGY, CLIMB,
        FLOWER_1, FLOWER_2, FLOWER_3, MOTION_1, MOTION_2, MOTION_3, MOTION_4, MOTION_5);

    public static readonly Dictionary<string, StoneEffect> virtualItems = byName(VIRTUAL_LINE);

    public static readonly HashSet<StoneEffect> bonus = [VERTICAL, HORIZONTAL, BOMB, SUPER, ICE_CREAM, SQUARE, DIAGONAL, SWIPE];
    public static readonly HashSet<StoneEffect> regular_bonus = [VERTICAL, HORIZONTAL, BOMB, SQUARE, DIAGONAL];
    public static readonly HashSet<StoneEffect> flowers = [FLOWER_1, FLOWER_2, FLOWER_3];

    public static readonly Dictionary<int, StoneEffect> motion_effects = new()
    {
        [1] = MOTION_1,
        [2] = MOTION_2,
        [3] = MOTION_3,
        [4] = MOTION_4,
        [5] = MOTION_5,
    };

    public StoneEffect(string name, int combinationPriority = -1)
    {
        this.name = name;
        this.combinationPriority = combinationPriority;
        id = ID_HELPER++;
    }

    public string name { get; }
    public int id { get; }

    /// <summary>The rank of the effect among those that combinations create: smaller first, -1 for none.</summary>
    public int combinationPriority { get; }

    /// <summary>The effect that level data calls by this name, <see cref="NONE"/> when there is none.</summary>
    public static StoneEffect getEffect(string? effectName) =>
        effectName == null ? NONE : all.GetValueOrDefault(effectName) ?? virtualItems.GetValueOrDefault(effectName, NONE);

    public static StoneEffect? getMotionEffect(int subType) => motion_effects.GetValueOrDefault(subType);

    public static StoneEffect getRandomLine(double random) => random > 0.5 ? HORIZONTAL : VERTICAL;

    public static bool isNone(StoneEffect? effect) => effect == NONE;
    public static bool isLine(StoneEffect? effect) => effect == VERTICAL || effect == HORIZONTAL;
    public static bool isHorizontal(StoneEffect? effect) => effect == HORIZONTAL || effect == HORIZONTAL_SUPER;
    public static bool isVertical(StoneEffect? effect) => effect == VERTICAL || effect == VERTICAL_SUPER;
    public static bool isLineSuper(StoneEffect? effect) => effect == VERTICAL_SUPER || effect == HORIZONTAL_SUPER;
    public static bool isBomb(StoneEffect? effect) => effect == BOMB;
    public static bool isSquare(StoneEffect? effect) => effect == SQUARE;
    public static bool isDiagonal(StoneEffect? effect) => effect == DIAGONAL;
    public static bool isSuper(StoneEffect? effect) => effect == SUPER;
    public static bool isIceCream(StoneEffect? effect) => effect == ICE_CREAM;
    public static bool isClaw(StoneEffect? effect) => effect == CLEW;

    /// <summary>A stone with such an effect fires on its first hit, stays on the board and explodes again.</summary>
    public static bool isDelayed(StoneEffect? value) => value == BOMB || value == BIG_BOMB;

    public static bool isBonus(StoneEffect effect) => effect != NONE && bonus.Contains(effect);
    public static bool isRegularBonus(StoneEffect effect) => regular_bonus.Contains(effect);
    public static bool isFlowers(StoneEffect effect) => flowers.Contains(effect);

    public override string ToString() => name;

    static Dictionary<string, StoneEffect> byName(params StoneEffect[] effects) => effects.ToDictionary(effect => effect.name);
}
