/*
 * Plays seeded random boards without a screen and checks them in two ways. The same seed must give
 * the same final board text, with all stones at rest after each move, and the search for hints
 * must leave the state of the board as it found it. Both tests get their level from create, so one
 * Random per seed fixes the picture, the legend and, in play, the moves as well. The order of
 * draws from that Random matters: one more draw in between changes what comes after it.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.game.directionRules;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using pellatrove.game.unitTest.behaviorPatterns;
using pellatrove.misc;
using Xunit;

namespace pellatrove.game;

/// <summary>Random moves among bonuses and blockers of all kinds.</summary>
public class RandomPlayTests
{
    const int SIZE = 9;
    const int BOARDS = 30;
    const int MOVES = 40;
    /// <summary>
    /// Repeats are weights: of the 41 signs R, G, B, Y and O have four each, the question mark has
    /// two and the others have one, so about half of the cells get a plain colour.
    /// </summary>
    const string SIGNS = "RGBYORGBYORGBYORGBYOrgbyosi#.X@WLNFUH??23";

    static readonly string[] EFFECTS =
    [
        "effect_bomb", "effect_vertical", "effect_horizontal", "effect_square", "effect_diagonal_cross", "effect_key",
        "effect_super",
    ];

    static readonly string[] LAYERS =
        ["ice 3", "netLevel 1", "amberLevel 5", "sandLevel 1", "ink 1", "puddle 1", "mark true", "inkElementLevel 1"];

    [Fact]
    public void Moves_leave_a_sound_board_and_can_be_replayed()
    {
        // Both runs share one process, so static state that the first leaves behind and that the
        // play depends on would show up as a difference.
        for (var seed = 1; seed <= BOARDS; seed++)
            Assert.Equal(play(seed), play(seed));
    }

    /// <summary>The search tries each move on the board itself.</summary>
    [Fact]
    public void Search_for_hints_leaves_the_board_as_it_was()
    {
        for (var seed = 1; seed <= BOARDS; seed++)
        {
            var level = create(new Random(seed));
            new HeadlessPlay(level).settle();
            // Runs once before the state is taken, so that whatever it changes is in both texts
            // and only the search for hints is compared.
            level.field.findPossibleCombination(RULE_EQUAL_TYPE.instance);
            var before = state(level);
            var hints = level.get<HintsManager>();
            hints.startAnalyzeCombinations();
            hints.unitTestAnalyzeCombinations();
            Assert.Equal(before, state(level));
        }
    }

    /// <summary>All that the next move could feel.</summary>
    static string state(TestLevel level) => string.Join('\n', level.table.selectStones(null, SelectType.ALL_FIELD)
        .Select(static stone => $"{stone.posX} {stone.posY} {stone.getStoneType().name} {stone.info.realEffect()} "
            + $"{stone.level} {stone.lastMove?.name} {stone.explodedCount} {stone.explodeIteration} {stone.usedKeys} "
            + $"{stone.exploded} {stone.destroyFromSquare} {stone.silentExplode} {stone.flyEffects?.Count} {stone.GetHashCode()}")
        .Append(BoardText.print(level.table)).Append(level.get<LevelCounter>().toString()));

    static string play(int seed)
    {
        var random = new Random(seed);
        var level = create(random);
        var play = new HeadlessPlay(level);
        play.settle();
        for (var i = 0; i < MOVES; i++)
        {
            var stones = level.field.selectStones(StoneSelector.MOVABLE, SelectType.ACTIVE_FIELD);
            var bonuses = stones.FindAll(stone => stone.effect != StoneEffect.NONE);
            // Three times in four the pick is narrowed to the bonuses. Without any, the && draws
            // no number, so the count of draws depends on the board, and two runs keep in step
            // only while their boards are equal.
            if (bonuses.Count > 0 && random.Next(4) > 0)
                stones = bonuses;
            if (stones.Count > 0)
                play.move(stones[random.Next(stones.Count)], Direction.NORMAL[random.Next(4)]);
            Assert.All(level.table.selectStones(null, SelectType.ALL_FIELD), isAtRest);
        }
        return BoardText.print(level.table);
    }

    static TestLevel create(Random random)
    {
        // ToList draws the rows at once. The legend below is lazy and draws its effects and layers
        // only when Join runs through it.
        var rows = Enumerable.Range(0, SIZE).Select(_ => new string(random.GetItems<char>(SIGNS, SIZE))).ToList();
        // Each small colour letter gets one effect for the whole board. The top row gets its
        // arrows, and nine random cells in the rows 1 to 8 get a layer; the same cell may be drawn
        // more than once.
        var legend = "RGBYO".Select(colour => $"{char.ToLowerInvariant(colour)} {pick(EFFECTS)}")
            .Concat(Enumerable.Range(0, SIZE).Select(x => $"{x},0 dropArrow 1"))
            .Concat(Enumerable.Range(0, SIZE).Select(_ => $"{random.Next(SIZE)},{random.Next(1, SIZE)} {pick(LAYERS)}"))
            .Append("X plate 3")
            .Append("F fish 6");
        var colours = StoneType.regulars.Take(5).Select(kind => new ParsedStoneDataSource { type = kind, onStart = true });
        var source = Drops.source([.. colours]);
        source.requirements.Add(new LevelRequirement(new ValueMap { ["type"] = "mark", ["count"] = 99.0 }));
        var level = new TestLevel(string.Join('\n', rows.Concat(legend)), source);
        // Far more than the 40 moves of a play, so that the level doesn't run out of them halfway.
        level.get<LevelCounter>().setCounterValue(LevelCounter.HAS_MOVES, int.MaxValue);
        return level;

        string pick(string[] texts) => texts[random.Next(texts.Length)];
    }

    /// <summary>
    /// A count or flag left over from a blast would be carried into the next move, so all of them
    /// must be back at zero or false.
    /// </summary>
    static void isAtRest(GameStone stone)
    {
        Assert.Equal((0, 0, 0), (stone.explodedCount, stone.explodeIteration, stone.usedKeys));
        Assert.False(stone.exploded || stone.destroyFromSquare || stone.duplicate);
        Assert.True(stone.stoneType == StoneType.EMPTY || stone.getLevel() > 0);
    }
}
