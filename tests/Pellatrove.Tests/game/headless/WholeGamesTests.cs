using pellatrove.dataSourcesObjs;
using pellatrove.game.replay;
using pellatrove.game.selector;
using pellatrove.game.unitTest.behaviorPatterns;
using Xunit;
using FrameEvent = quorlin.events.Event;

namespace pellatrove.game.headless;

/// <summary>Whole games on random boards, played by whoever always takes the hint.</summary>
public class WholeGamesTests
{
    const int GAMES = 25;

    static readonly string BOARD = string.Join('\n', Enumerable.Repeat("?????????", 9)
        .Concat(Enumerable.Range(0, 9).Select(x => $"{x},0 dropArrow 1")));

    [Fact]
    public void Every_move_leaves_a_playable_board()
    {
        for (var seed = 1; seed <= GAMES; seed++)
            play(seed, level =>
            {
                isPlayable(level.field);
                return hint(level);
            });
    }

    /// <summary>The search for hints plays on the board itself. How far it came before the player moved must not matter.</summary>
    [Fact]
    public void A_game_repeats_however_long_the_player_thinks()
    {
        for (var seed = 1; seed <= GAMES; seed++)
        {
            var (moves, thought) = (new List<(string place, Direction direction)>(), new Random(seed));
            var game = play(seed, level =>
            {
                moves.Add(hint(level));
                return moves[^1];
            });

            var next = 0;
            Assert.Equal(game, play(seed, level =>
            {
                for (var frames = thought.Next(60); frames > 0; frames--)
                    level.get<HintsManager>().onEnterFrame(new FrameEvent(FrameEvent.ENTER_FRAME));
                return moves[next++];
            }));
        }
    }

    static string play(int seed, Func<HeadlessLevel, (string place, Direction direction)> choose)
    {
        using var played = new PlayedLevel(BOARD, "20, red 60", source =>
        {
            source.replaySeed = seed;
            addBonuses(source.balanceData.stones);
        });
        var level = played.level;
        while (level.end == 0)
        {
            var (place, direction) = choose(level);
            played.swap(place, direction);
            Assert.Equal(1, played.events.Count(static type => type == "moveBegin"));
        }
        Assert.Single(played.events, static type => type.StartsWith("levelComplete") || type.StartsWith("levelFail"));
        return $"{BoardText.print(level.field.fieldTable)}\n{level.counter}\n{ReplayRecorder.getInstance().record}";
    }

    /// <summary>All bonus stones fall in, also those that no match makes.</summary>
    static void addBonuses(BalanceStonesDataSource stones)
    {
        stones.weighted = true;
        foreach (var effect in new[] { StoneEffect.VIRTUAL_LINE, StoneEffect.BOMB, StoneEffect.SQUARE, StoneEffect.DIAGONAL })
            stones.children.Add(new() { type = StoneType.RANDOM, rndColors = "yellow;red", effect = effect, percent = 0.05 });
        foreach (var kind in new[] { StoneType.SUPER, StoneType.ICE_CREAM, StoneType.SWIPE })
            stones.children.Add(new() { type = kind, percent = 0.02, onField = 3 });
    }

    static (string, Direction) hint(HeadlessLevel level)
    {
        var move = level.findHint()!;
        return ($"{move.stone.posX},{move.stone.posY}", move.direction!);
    }

    static void isPlayable(GameField field)
    {
        Assert.Empty(field.selectStones(StoneSelector.EMPTY_STONES, SelectType.ALL_FIELD));
        Assert.False(FieldBuilder.haveCombinations(field, findSuper: false));
        Assert.True(FieldBuilder.havePossibleCombinations(field));
    }
}
