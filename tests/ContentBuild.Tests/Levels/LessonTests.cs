using System;
using System.IO;
using System.Linq;
using LevelPlay;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.game.selector;
using Xunit;

namespace ContentBuild.Levels;

/// <summary>The first levels teach by moves that are given, so these must work whatever stones lie above them.</summary>
public class LessonTests
{
    const int Boards = 50;

    [Theory]
    [InlineData(1, "3,7 BOTTOM", "", "5,7 BOTTOM")]
    [InlineData(2, "4,5 BOTTOM", "effect_vertical", "5,7 LEFT")]
    [InlineData(3, "4,5 BOTTOM", "effect_bomb", "5,7 BOTTOM")]
    [InlineData(4, "5,8 LEFT", "effect_square")]
    [InlineData(5, "4,6 BOTTOM", "effect_super", "4,7 BOTTOM")]
    [InlineData(6, "3,7 RIGHT", "")]
    [InlineData(7, "3,7 BOTTOM", "")]
    [InlineData(8, "3,7 BOTTOM", "")]
    public void TheMovesOfALessonWork(int number, string first, string bonus, string second = "")
    {
        var source = LevelReader.Read(Path.Combine(AppContext.BaseDirectory, "levels", "location_1", $"{number}.json"));
        var works = Enumerable.Range(1, Boards).Count(seed =>
        {
            using var level = Game.Open(source, seed);
            return Moves(level, first) && (bonus == "" || Has(level, bonus)) && (second == "" || Moves(level, second)) && level.end == 0;
        });
        Assert.InRange(works, Boards - 1, Boards);
    }

    /// <summary>Whether the move counted, and was not taken back.</summary>
    static bool Moves(HeadlessLevel level, string move)
    {
        var before = level.counter.getValue(LevelCounter.MOVE_COUNT);
        var words = move.Split(',', ' ');
        level.swap(int.Parse(words[0]), int.Parse(words[1]), Direction.DIRECTIONS_BY_NAME[words[2]]);
        return level.counter.getValue(LevelCounter.MOVE_COUNT) > before;
    }

    static bool Has(HeadlessLevel level, string bonus) =>
        level.field.fieldTable.selectStones(StoneSelector.ALL, SelectType.ALL_FIELD).Exists(stone => stone.effect?.name == bonus);
}
