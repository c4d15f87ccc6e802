/*
 * Judges goals of each kind against a small board written as text, and checks the count, the
 * progress, whether the goal is reached and which stones it wants. The constructor calls setUp,
 * which builds a TestLevel and notes the sign under which each stone began; a test that needs
 * another board calls setUp again. The theory goes through judge, which fills the LevelCounter,
 * asks the checker for the goal's type and packs the answers into one string. Tests that need a
 * special flag or the counter's own mode ask the checker directly.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.selector;
using Xunit;

namespace pellatrove.game.requirements;

/// <summary>
/// Where a goal collects, progress is the count over the target: 3 ice of 4 gives 0.75 and 1500
/// scores of 1000 give 1.5, but 5 puddles of 4 stop at 1. Where something spreads, progress follows
/// what is left: 1 water against a goal of 4 gives 0.75, and 6 give 0 rather than less. Signs are
/// listed column by column, so B, which lies below 4, comes right after it.
/// </summary>
public class RequirementCheckersTests
{
    /// <summary>One of everything that a goal may want.</summary>
    const string BOARD = """
        RGgbsUFWV*M4JQAZSE+!=%^
        ###########B###########
        b effect_bomb
        J red 1, ice 1
        Q red 1, puddle 1
        A red 1, amberLevel 1
        Z red 1, netLevel 1
        S red 1, sandLevel 1
        E red 1, ink 1
        + red 1, inkElementLevel 1
        ! red 1, mark true
        = red 1, cellColor "colorCell1"
        % red 1, cellColor "colorCell2"
        ^ red 1, columnData {}
        """;

    TestLevel _level;
    /// <summary>
    /// Keyed by the stone and not by its place, so a stone keeps its first sign after a swap has
    /// moved it.
    /// </summary>
    Dictionary<GameStone, char> _signs;

    public RequirementCheckersTests() => setUp(BOARD);

    /// <summary>The count on the panel, the progress (! when the goal is reached), and the stones that the goal wants.</summary>
    [Theory]
    [InlineData("'type':'ice','count':4", "ice 3", "3 0.75 J")]
    [InlineData("'type':'ice','count':0", "", "0 1! J")]
    [InlineData("'type':'puddle','count':4", "puddle 5", "5 1! UQ")]
    [InlineData("'type':'fish','count':2", "fish 1", "1 0.5 F")]
    [InlineData("'type':'mark','count':2", "mark 1", "1 0.5 !")]
    [InlineData("'type':'scores','count':1000", "scores 1500", "1500 1.5! ")]
    [InlineData("'type':'poster','count':2", "poster 1", "1 0.5 J")]
    [InlineData("'type':'stone','stone':'red','count':6", "red 3", "3 0.5 RJQAZSE+!=%^")]
    [InlineData("'type':'stone','stone':'super','count':1", "super 1", "1 1! s")]
    [InlineData("'type':'bonus','effects':[{'id':'effect_bomb'},{'name':'effect_horizontal'}],'count':10", "effect_bomb 2, effect_horizontal 3", "5 0.5 gb")]
    [InlineData("'type':'bonus_bonus','subType':'lineBomb','count':2", "lineBomb 1", "1 0.5 gb")]
    [InlineData("'type':'bonus_bonus','subType':'iceCreamSuper','count':2", "iceCreamSuper 2", "2 1! ")]
    [InlineData("'type':'milk','subType':'effect_milk_2','count':2", "effect_milk_2 1", "1 0.5 M")]
    [InlineData("'type':'motion_stone','subType':'effect_motion_1','count':1", "effect_motion_1 1", "1 1! ")]
    [InlineData("'type':'motion_in_portal','count':2", "motion_in_portal 1", "1 0.5 V")]
    [InlineData("'type':'flower_levels','count':2", "flower_decrement 1", "1 0.5 *")]
    [InlineData("'type':'column','count':2", "column_destroy 1", "1 0.5 ^")]
    [InlineData("'type':'cell_color','subType':'colorCell1','count':2", "colorCell1 1", "1 0.5 RGgbsUFWV*M4BJQAZSE+!%^")]
    [InlineData("'type':'rune','stone':'rune_eye','count':2", "rune_eye 1", "1 0.5 4B")]
    [InlineData("'type':'rune_area','stone':'rune_eye','count':1,'area':{'x':0,'y':0,'boundsX':12,'boundsY':1}", "", "0 1! 4")]
    [InlineData("'type':'rune_area','stone':'rune_eye','count':1", "", "0 0 4")]
    [InlineData("'type':'motion_area','count':1,'area':{'x':0,'y':0,'boundsX':8,'boundsY':1}", "", "0 0 ")]
    [InlineData("'type':'blocker','subType':'destroyNet','count':2", "destroyNet 2", "2 1! Z")]
    [InlineData("'type':'blocker','subType':'destroyAmber','count':2", "destroyAmber 1", "1 0.5 A")]
    [InlineData("'type':'boss_fight','count':100", "boss_fight 80", "80 0.8 ")]
    // What spreads is gone when none is left. Until the first is destroyed, the goal itself is shown.
    [InlineData("'type':'water','count':4", "water 6", "6 0 W")]
    [InlineData("'type':'water','count':4", "water 1", "4 0.75 W")]
    [InlineData("'type':'water','count':4", "water 1, water_destroy 9", "1 0.75 W")]
    [InlineData("'type':'water','count':4", "water_destroy 1", "0 1! W")]
    [InlineData("'type':'ink_element','count':4", "ink_element 2, ink_element_destroy 9", "2 0.5 E+")]
    [InlineData("'type':'blocker','subType':'destroySand','count':4", "destroySand_destroy 2", "0 1! S")]
    // Moves
    [InlineData("'type':'moves','count':20", "has_moves 20, move_count 19", "19 0.95 ")]
    [InlineData("'type':'moves','count':20", "has_moves 20, move_count 20", "20 1! ")]
    [InlineData("'type':'moves','count':20,'goal':'fail'", "has_moves 20, move_count 19", "19 0.95! ")]
    [InlineData("'type':'moves','count':20,'goal':'fail'", "has_moves 20, move_count 21", "21 1 ")]
    public void judgeGoalsOfEveryType(string goal, string counts, string expected) =>
        Assert.Equal(expected, judge(Goals.goal(goal), counts));

    /// <summary>
    /// Both lists are sorted, so the order of registration does not matter. A type without a
    /// checker fails here, and so does a checker under a key that TYPES lacks, so a new type has to
    /// be added on both sides.
    /// </summary>
    [Fact]
    public void everyTypeOfGoalsIsJudged() => Assert.Equal(RequirementTypes.TYPES.Order(),
        _level.get<RequirementCheckers>().createCheckersMap().Keys.Order());

    /// <summary>Where an opponent dries it up, too, a dry board proves nothing.</summary>
    [Fact]
    public void countWhatWasDestroyedBesideAnOpponent()
    {
        // Replaces the level of the constructor by one with a single water stone and the opponent
        // as a service.
        setUp("W", new Opponent());
        var water = Goals.goal("'type':'water','count':4");
        // No water is counted as left, which would end the goal at once without an opponent. Here
        // 3 destroyed of 4 gives 0.75 and the goal stays open.
        Assert.Equal("3 0.75 W", judge(water, "water_destroy 3"));
        // The 9 that are left do not hold the goal back once 4 are destroyed.
        Assert.Equal("4 1! W", judge(water, "water 9, water_destroy 4"));
    }

    [Fact]
    public void countWhatWasDestroyedSinceACameraCame()
    {
        var water = Goals.goal("'type':'water','count':4");
        // Set directly, since judge has no way to pass forModeTrigger. The same counts give both
        // answers: the 4 destroyed meet the target of 4, while the 3 that are left keep the goal
        // open.
        counter.set("water 3, water_destroy 4");
        Assert.True(checkerOf(water).isComplete(water, counter, forModeTrigger: true));
        Assert.False(checkerOf(water).isComplete(water, counter, forModeTrigger: false));
    }

    [Fact]
    public void unlimitedMovesNeverRunOut()
    {
        var moves = Goals.goal("'type':'moves','count':3");
        // The mode stays as the level made it, whereas judge would set MODE_MOVES. With 9 moves
        // against a target of 3 the goal is reached, and progress is held at 1 instead of growing
        // to 3.
        counter.set("has_moves 3, move_count 9");
        Assert.True(checkerOf(moves).isComplete(moves, counter));
        Assert.Equal(1, checkerOf(moves).progress(moves, counter));
    }

    /// <summary>A rune's way is remembered until the move ends; it follows the directions of fall to the edge of the window.</summary>
    [Fact]
    public void runesWantTheirWayOut()
    {
        // The rune 4 starts in the top left corner and falls to Y; the two directions then lead it
        // over X to P at the edge. G and B are not on that way.
        setUp("""
            4GB
            YXP
            0,1 direction "right"
            1,1 direction "right"
            """);
        var runes = Goals.goal("'type':'rune','stone':'rune_eye','count':1");
        Assert.Equal("4YXP", wanted(checkerOf(runes), runes));

        // Y is still wanted after the swap, because the way found by the first call holds.
        _level.field.swap(_level.stone(0, 0), _level.stone(1, 0));
        Assert.Equal("Y4XP", wanted(checkerOf(runes), runes));
        // Without this the old way would go on being used. The next call starts from where the
        // rune stands now, and Y drops out.
        checkerOf(runes).reset();
        Assert.Equal("4XP", wanted(checkerOf(runes), runes));
    }

    /// <summary>
    /// Read from the current level at each use, so a second setUp cannot leave a test with the
    /// counter of the former board.
    /// </summary>
    LevelCounter counter => _level.get<LevelCounter>();

    IRequirementChecker checkerOf(LevelRequirement goal) => _level.get<LevelCompleteController>().findChecker(goal.getType())!;

    /// <summary>
    /// The attribute tells the compiler that both fields are set on return, which lets the
    /// constructor leave their assignment to this method.
    /// </summary>
    [MemberNotNull(nameof(_level), nameof(_signs))]
    void setUp(string board, params object[] services)
    {
        _level = new TestLevel(board, services);
        // The rows of the board come first in the text, so a stone's posY picks the line and its
        // posX the character. The settings below them are not reached.
        var rows = board.Split('\n');
        _signs = _level.all().ToDictionary(stone => stone, stone => rows[stone.posY][stone.posX]);
        // The board text sets no poster, so the icy cell gets an active one here. That is why the
        // poster goal in the theory wants J.
        foreach (var cell in _level.table.selectCells(StoneSelector.ICE, SelectType.ALL_FIELD)) cell.setActivePoster(true);
    }

    string judge(LevelRequirement goal, string counts)
    {
        // Cleared first because a test may judge several times on one level, and counts of an
        // earlier call must not mix with the new ones.
        counter.clear();
        counter.mode = LevelCounter.MODE_MOVES;
        counter.set(counts);

        var checker = checkerOf(goal);
        // The invariant culture keeps the decimal point, so 0.75 does not turn into 0,75 on some
        // machines.
        var progress = checker.progress(goal, counter).ToString(CultureInfo.InvariantCulture);
        var isReached = checker.isComplete(goal, counter) ? "!" : "";
        return $"{checker.count(goal, counter)} {progress}{isReached} {wanted(checker, goal)}";
    }

    /// <summary>The stones that a goal wants, by the signs that they had at first.</summary>
    string wanted(IRequirementChecker checker, LevelRequirement goal) => string.Concat(_level.all()
        .Where(stone => checker.isStoneGoal(goal, _level.field, stone)).Select(stone => _signs[stone]));

    /// <summary>
    /// Makes the level one with a boss, which changes how the water goal is judged, while its empty
    /// update leaves the board alone.
    /// </summary>
    class Opponent : BossAIController
    {
        public override bool isBossLevel => true;

        public override void update()
        {
        }
    }
}
