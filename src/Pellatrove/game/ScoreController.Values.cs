/*
 * Decides what each hit, match and blast is worth, as Score objects that pair points with the
 * ScoreType that colours them. The scoring steps of this class choose among the getScoreFor
 * methods, and a null from one means that nothing is entered. Many prices depend on the level's
 * goals: isGoal and goalOr look a name up in _requirements, which setRequirements has to fill
 * beforehand. Matches depend on the combo too, and scoreInCombo is where _combo advances.
 * Constants cannot be overridden, so a variant replaces the virtual methods instead.
 */
using pellatrove.game.requirements;

namespace pellatrove.game;

/// <summary>What each thing is worth. Variants of the game replace single values.</summary>
public partial class ScoreController
{
    // Stones of a match, and the bonus that it leaves

    public const int SCORES_COMBO_NONE = 60;
    /// <summary>
    /// This and the next three pay for making a bonus stone; setting one off is paid separately, by
    /// the blast values.
    /// </summary>
    public const int SCORES_COMBO_LINE = 120;
    public const int SCORES_COMBO_BOMB = 240;
    public const int SCORES_COMBO_SUPER = 540;
    public const int SCORES_COMBO_ICE_CREAM = 940;
    /// <summary>
    /// Multiplied by _combo: after two counted matches getComboBonus gives 2 * 60 = 120.
    /// </summary>
    public const int SCORES_COMBO_BONUS = 60;
    public const int SCORES_DESTROYED_STONE = 60;

    // Blasts

    public const int SCORES_DESTROYED_LINE = 120;
    public const int SCORES_DESTROYED_CROSS = 240;
    public const int SCORES_DESTROYED_CROSS_DIAGONAL = 240;
    public const int SCORES_DESTROYED_BOMB = 540;
    public const int SCORES_DESTROYED_BIG_CROSS = 540;
    public const int SCORES_DESTROYED_SUPER = 540;
    public const int SCORES_DESTROYED_SUPER_LINE = 540;
    public const int SCORES_DESTROYED_SUPER_DIAGONAL = 540;
    public const int SCORES_DESTROYED_SQUARE = 250;
    public const int SCORES_ICE_CREAM_SUPER = 1000;
    public const int SCORES_SWIPE = 250;
    public const int END_GAME_STEP_BONUS = 500;

    // Coverings and layers

    /// <summary>What a goal counts, where it is worth more than else.</summary>
    public const int SCORES_BLOCKER_GOAL = 150;
    public const int SCORES_DESTROYED_NETTED = 20;
    public const int SCORES_DESTROYED_AMBER = 20;
    public const int SCORES_DESTROYED_SAND = 20;
    public const int SCORES_DESTROYED_INK_ELEMENT = 100;
    public const int SCORES_DESTROYED_INK = 20;
    public const int SCORES_DESTROYED_PUDDLE = 20;
    public const int SCORES_DESTROYED_PUDDLE_GOAL = 1000;
    /// <summary>
    /// Replaced by SCORES_ICE in getScoreForIce when posters are a goal, so there the goal lowers
    /// the price instead of raising it.
    /// </summary>
    public const int SCORES_DESTROYED_ICE = 1000;

    /// <summary>Ice over a poster.</summary>
    public const int SCORES_ICE = 20;
    public const int SCORES_POSTER = 500;
    public const int SCORES_COLOR = 1000;
    public const int SCORES_COLOR_BOSS_LEVEL = 250;
    public const int SCORES_COLUMN_DAMAGE = 100;
    public const int SCORES_COLUMN_DESTROY = 250;
    public const int SCORES_COLUMN_DESTROY_GOAL = 1000;

    // Special stones

    public const int SCORES_DESTROYED_MARK = 1000;
    public const int SCORES_DESTROYED_WATER = 20;
    public const int SCORES_DESTROYED_PLATE = 20;
    public const int SCORES_DESTROYED_INKWELL = 500;
    public const int SCORES_DESTROYED_LOCK = 1000;
    public const int SCORES_DESTROYED_HORN = 200;
    public const int SCORES_DESTROYED_SWIRL = 20;
    public const int SCORES_DESTROYED_CHEST = 1000;
    public const int SCORES_DESTROYED_CRAFT_GOAL = 1000;
    public const int SCORES_DESTROYED_FISH = 500;
    public const int SCORES_DESTROYED_FISH_AMBER = 20;
    public const int SCORES_DESTROYED_ENERGY = 150;
    public const int SCORES_DESTROYED_CLIMB = 250;
    public const int SCORES_REQUIRED_CLIMB = 1500;
    public const int SCORES_RUNE = 1000;
    public const int SCORES_MILK = 500;
    public const int SCORES_MOTION = 1500;
    public const int SCORES_FLOWER = 20;
    public const int SCORES_FLOWER_REQUIRED = 100;
    public const int SCORES_GHOST = 500;
    public const int SCORES_GHOST_REQUIRED = 1500;

    /// <summary>
    /// These getters stand between constants and scoring methods, so a subclass can change one
    /// number and the methods that ask for it follow. Values without a getter are read straight
    /// from their constants.
    /// </summary>
    public virtual int getScorePoster() => SCORES_POSTER;
    public virtual int getScoresDestroyedLine() => SCORES_DESTROYED_LINE;
    public virtual int getScoreInk() => SCORES_DESTROYED_INK;
    public virtual int getScoresPuddle() => SCORES_DESTROYED_PUDDLE;
    public virtual int getScoreColor() => SCORES_COLOR;
    public virtual int getScoreDestroyedIce() => SCORES_DESTROYED_ICE;
    public virtual int getScoresDestroyedInkwell() => SCORES_DESTROYED_INKWELL;

    /// <summary>What a move is worth that is left when the level is won.</summary>
    public virtual int getEndGameStepBonus() => END_GAME_STEP_BONUS;

    // Coverings and layers

    public virtual Score? getScoreForAmber() =>
        new(goalOr(RequirementSubtype.AMBER, SCORES_BLOCKER_GOAL, SCORES_DESTROYED_AMBER), ScoreType.AMBER);

    public virtual Score? getScoreForNet() =>
        new(goalOr(RequirementSubtype.NET, SCORES_BLOCKER_GOAL, SCORES_DESTROYED_NETTED), ScoreType.NET);

    /// <summary>
    /// A flat price: a goal for sand would not change it, unlike amber and nets above.
    /// </summary>
    public virtual Score? getScoreForSand() => new(SCORES_DESTROYED_SAND, ScoreType.SAND);
    public virtual Score? getScoreForInkElement() => new(SCORES_DESTROYED_INK_ELEMENT, ScoreType.INK_ELEMENT);
    public virtual Score? getScoreForInk() => new(getScoreInk(), ScoreType.INK);

    /// <summary>
    /// An override of getScoresPuddle changes only the ordinary price; the goal price stays 1000.
    /// </summary>
    public virtual Score? getScoreForPuddle() =>
        new(goalOr(RequirementTypes.PUDDLE, SCORES_DESTROYED_PUDDLE_GOAL, getScoresPuddle()), ScoreType.PUDDLE);

    /// <summary>Over a poster, the ice itself is worth little.</summary>
    public virtual Score? getScoreForIce(int factor) =>
        new(factor * goalOr(RequirementTypes.POSTER, SCORES_ICE, getScoreDestroyedIce()), ScoreType.ICE);

    // Special stones

    public virtual Score? getScoreForMark() => new(SCORES_DESTROYED_MARK, ScoreType.MARK);
    public virtual Score? getScoreForRune() => new(SCORES_RUNE, ScoreType.RUNE);
    public virtual Score? getScoreForChest() => new(SCORES_DESTROYED_CHEST, ScoreType.CHEST);
    public virtual Score? getScoreForMotion() => new(SCORES_MOTION, ScoreType.WHITE);
    public virtual Score? getScoreForSwipe() => new(SCORES_SWIPE, ScoreType.SWIPE);

    /// <summary>
    /// Only level 1 can earn the goal price. With CRAFT as a goal, a hit at level 2 gives 60 and
    /// one at level 1 gives 1000; without that goal both give 60.
    /// </summary>
    public virtual Score? getScoreForCraft(int level) => new(
        level == 1 ? goalOr(StoneType.CRAFT.name, SCORES_DESTROYED_CRAFT_GOAL, SCORES_DESTROYED_STONE) : SCORES_DESTROYED_STONE,
        ScoreType.CRAFT);

    /// <summary>
    /// Gives 500 at level 1 and 20 at any other level.
    /// </summary>
    public virtual Score? getScoreForFish(int level) =>
        new(level == 1 ? SCORES_DESTROYED_FISH : SCORES_DESTROYED_FISH_AMBER, ScoreType.FISH);

    public virtual Score? getScoreForKey() =>
        new(goalOr(RequirementSubtype.KEY, SCORES_BLOCKER_GOAL, SCORES_DESTROYED_STONE), ScoreType.KEY);

    /// <summary>
    /// The goal changes only the colour here; the points are 150 either way.
    /// </summary>
    public virtual Score? getScoreForEnergy() =>
        new(SCORES_DESTROYED_ENERGY, isGoal(RequirementSubtype.ENERGY) ? ScoreType.ENERGY : ScoreType.WHITE);

    public virtual Score? getScoreForClimb() =>
        new(goalOr(RequirementSubtype.CLIMB, SCORES_REQUIRED_CLIMB, SCORES_DESTROYED_CLIMB), ScoreType.CLIMB);

    public virtual Score? getScoreForGhost() =>
        new(goalOr(RequirementSubtype.GHOST, SCORES_GHOST_REQUIRED, SCORES_GHOST), ScoreType.GHOST);

    public virtual Score? getScoreForFlower() =>
        new(goalOr(RequirementTypes.FLOWER, SCORES_FLOWER_REQUIRED, SCORES_FLOWER), ScoreType.FLOWER);

    public virtual Score? getScoreForBarriers(StoneType stoneType)
    {
        // Flowers and inkwells must be picked out first, because their prices come from their own
        // methods and not from the kind. For the rest, worthAsGoal counts only if it is above 0
        // and the kind is a goal; otherwise worthOf decides, and its null for a kind without worth
        // leaves the hit unpaid.
        if (stoneType == StoneType.FLOWER) return getScoreForFlower();
        if (stoneType == StoneType.INKWELL) return new(getScoresDestroyedInkwell(), stoneType.scoreType);
        return stoneType.worthAsGoal > 0 && isGoal(stoneType.name)
            ? new(stoneType.worthAsGoal, stoneType.scoreType)
            : worthOf(stoneType);
    }

    // Coloured stones

    public virtual ScoreType getScoreTypeByStone(StoneType stoneType) =>
        stoneType.regular ? stoneType.scoreType : ScoreType.WHITE;

    /// <summary>The stone that stands for a match. Each is worth more than the one before it; one that a goal wants is not.</summary>
    public virtual Score? getScoreForGoalStones(StoneType stoneType, int factor, ExplosionEffect effect)
    {
        // Tested before the goals, so a kind that is not regular gets nothing here even if a goal
        // names it.
        if (!stoneType.regular) return null;
        // Pays 150 whatever the factor or effect, and bypasses scoreInCombo, so _combo does not
        // move.
        if (isGoal(stoneType.name)) return new(SCORES_BLOCKER_GOAL, getScoreTypeByStone(stoneType));
        // Under any effect but NONE the stone itself earns nothing here, and the null also keeps
        // scoreOfColour from raising the factor.
        return effect == ExplosionEffect.NONE ? scoreInCombo(stoneType, factor) : null;
    }

    /// <summary>The worth by the matches since the move began.</summary>
    protected Score? scoreInCombo(StoneType stoneType, int factor)
    {
        // Both parts grow from match to match: _combo 0 with factor 1 gives 60, then 1 with 2
        // gives 60 + 120 = 180, then 2 with 3 gives 120 + 180 = 300.
        var value = getComboBonus() + factor * SCORES_DESTROYED_STONE;
        if (value < 1) return null;
        // Raised only after the value is worked out, so a match does not raise its own price. The
        // factor is left to scoreOfColour.
        incrementCombo();
        return new(value, getScoreTypeByStone(stoneType));
    }

    /// <summary>
    /// A flat 60 that neither reads nor raises the combo.
    /// </summary>
    public virtual Score? getScoreForRegularStones(StoneType stoneType, ExplosionEffect effect) =>
        effect == ExplosionEffect.NONE && stoneType != StoneType.EMPTY && stoneType != StoneType.MOTION
            ? new(SCORES_DESTROYED_STONE, getScoreTypeByStone(stoneType))
            : null;

    // Bonus stones

    public virtual Score? getScoreForCreatedBonus(StoneEffect effect, StoneType stoneType)
    {
        // The first family that fits sets the price, and an effect outside all four ends at 0 and
        // so gives null. The number takes the colour of the stone's kind, not that of a blast.
        var value = StoneEffect.isLine(effect) ? SCORES_COMBO_LINE
            : StoneEffect.isBomb(effect) ? SCORES_COMBO_BOMB
            : StoneEffect.isSuper(effect) ? SCORES_COMBO_SUPER
            : StoneEffect.isIceCream(effect) ? SCORES_COMBO_ICE_CREAM
            : 0;
        return value > 0 ? new(value, getScoreTypeByStone(stoneType)) : null;
    }

    /// <param name="withStones">A blast that has no worth of its own counts as a stone.</param>
    public virtual Score? getScoreForBonus(Explosion explosion, bool? withStones = null)
    {
        // addScoreForStone leaves withStones out, so there an effect without a worth stays null
        // and the stones it reaches are not counted either.
        var score = scoreOfBlast(explosion.effect) ?? (withStones == true ? new(SCORES_DESTROYED_STONE, ScoreType.WHITE) : null);
        return calcScoresDestroyedStones(score, explosion);
    }

    /// <summary>Adds what a blast earns by the stones that it reaches.</summary>
    public virtual Score? calcScoresDestroyedStones(Score? score, Explosion explosion)
    {
        // Changes the given score and returns that same object. A line that reaches three stones,
        // one of them EMPTY, gives 120 + 2 * 60 = 240.
        if (score == null) return null;
        foreach (var child in explosion.explosions)
            if (child.stone.stoneType != StoneType.EMPTY) score.value += SCORES_DESTROYED_STONE;
        return score;
    }

    /// <summary>
    /// Has no base price and does not leave out EMPTY stones: five children give 300. With no
    /// children the score is 0 points but not null, so it is still entered.
    /// </summary>
    public virtual Score? getScoreForExcalibur(Explosion explosion) =>
        new(explosion.explosions.Count * SCORES_DESTROYED_STONE, ScoreType.WHITE);

    /// <summary>
    /// Prices the effect alone, before the reached stones are added. Related effects share a price
    /// and type, such as BOMB with BIG_BOMB; null means that the effect is not listed here, as with
    /// NONE.
    /// </summary>
    Score? scoreOfBlast(ExplosionEffect effect)
    {
        if (effect == ExplosionEffect.VERTICAL || effect == ExplosionEffect.HORIZONTAL)
            return new(getScoresDestroyedLine(), ScoreType.LINE);
        if (effect == ExplosionEffect.BOMB || effect == ExplosionEffect.BIG_BOMB)
            return new(SCORES_DESTROYED_BOMB, ScoreType.BOMB);
        if (effect == ExplosionEffect.SUPER || effect == ExplosionEffect.SUPER_SUPER)
            return new(SCORES_DESTROYED_SUPER, ScoreType.SUPER);
        if (effect == ExplosionEffect.SUPER_BOMB || effect == ExplosionEffect.SUPER_LINE)
            return new(SCORES_DESTROYED_SUPER_LINE, ScoreType.SUPER_LINE);
        if (effect == ExplosionEffect.SUPER_DIAGONAL) return new(SCORES_DESTROYED_SUPER_DIAGONAL, ScoreType.SUPER_DIAGONAL);
        if (effect == ExplosionEffect.CROSS) return new(SCORES_DESTROYED_CROSS, ScoreType.CROSS);
        if (effect == ExplosionEffect.CROSS_DIAGONAL) return new(SCORES_DESTROYED_CROSS_DIAGONAL, ScoreType.CROSS);
        if (effect == ExplosionEffect.BIG_CROSS) return new(SCORES_DESTROYED_BIG_CROSS, ScoreType.BIG_CROSS);
        if (effect == ExplosionEffect.SQUARE) return new(SCORES_DESTROYED_SQUARE, ScoreType.SQUARE);
        return effect == ExplosionEffect.ICE_CREAM_SUPER ? new(SCORES_ICE_CREAM_SUPER, ScoreType.ICE_CREAM_SUPER) : null;
    }

    /// <summary>What the kind itself says.</summary>
    protected static Score? worthOf(StoneType stoneType) =>
        stoneType.worth > 0 ? new(stoneType.worth, stoneType.scoreType) : null;

    /// <summary>
    /// The match is exact and case-sensitive. Until setRequirements has run the set is empty, and
    /// nothing counts as a goal.
    /// </summary>
    protected bool isGoal(string name) => _requirements.Contains(name);

    /// <summary>
    /// Both numbers are worked out before the choice, so a getter passed as an argument runs even
    /// when its value is not used.
    /// </summary>
    int goalOr(string name, int goal, int otherwise) => isGoal(name) ? goal : otherwise;
}
