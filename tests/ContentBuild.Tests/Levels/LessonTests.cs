using System.IO;
using LevelPlay;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.game.selector;
using Xunit;

namespace ContentBuild.Levels;

/// <summary>Lessons teach by moves that are given, so these must work whatever stones lie around them.</summary>
public class LessonTests
{
    const int Boards = 50;

    public static TheoryData<string> WithMoves =>
        [.. LevelPlayTests.Files.Where(static file => LessonOf(file)?.Steps.Any(static step => step.Move != null) == true)];

    [Theory]
    [MemberData(nameof(WithMoves))]
    public void TheMovesOfALessonWork(string file)
    {
        var source = LevelReader.Read(Path.Combine(LevelPlayTests.Folder, file));
        var moves = LessonOf(file)!.Steps.Where(static step => step.Move != null).ToList();
        var works = Enumerable.Range(1, Boards).Count(seed =>
        {
            using var level = Game.Open(source, seed);
            return moves.TrueForAll(step => Works(level, step)) && level.end == 0;
        });
        Assert.InRange(works, Boards - 1, Boards);
    }

    static Lesson? LessonOf(string file) => LevelReader.ReadSource(Path.Combine(LevelPlayTests.Folder, file)).Lesson;

    /// <summary>Whether the move counted and was not taken back. Four stones and more leave a bonus.</summary>
    static bool Works(HeadlessLevel level, LessonStep step)
    {
        var (moves, bonuses) = (level.counter.getValue(LevelCounter.MOVE_COUNT), CountBonuses(level));
        var words = step.Move!.Split(',', ' ');
        level.swap(int.Parse(words[0]), int.Parse(words[1]), Direction.DIRECTIONS_BY_NAME[words[2] switch
        {
            "up" => "TOP",
            "down" => "BOTTOM",
            var side => side.ToUpperInvariant(),
        }]);
        return level.counter.getValue(LevelCounter.MOVE_COUNT) > moves && (step.With.Split(' ').Length < 3 || CountBonuses(level) > bonuses);
    }

    static int CountBonuses(HeadlessLevel level) =>
        level.field.fieldTable.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD).Count(static stone => !StoneEffect.isNone(stone.effect));
}
