using injection;
using pellatrove.game;
using pellatrove.game.headless;
using pellatrove.game.stoneGenerators;
using pellatrove.graphics;
using pollywink.game.stoneGenerators;
using vantex.events;
using Xunit;

namespace pollywink.game;

/// <summary>What whole levels of this game earn.</summary>
public class ScoresOfLevelsTests
{
    const string BOARD = "BPYGR RYPYR RBBPB GYRBG RGGRR";

    /// <summary>Moves are written as the place of a stone and its direction.</summary>
    [Theory]
    [InlineData(BOARD, "5, red 6", "2,3 BOTTOM", 60)]
    [InlineData(BOARD, "5, red 6", "3,3 TOP", 180)]
    [InlineData(BOARD, "2, scores 60", "2,3 BOTTOM; 3,2 TOP", 120)]
    [InlineData("BGRRP YBBRY BGRPR BPPYR GYPRG", "5, red 9", "3,2 BOTTOM", 540)]
    public void movesEarn(string board, string goals, string moves, int scores)
    {
        using var played = play(board, goals, moves);
        Assert.Equal($"{scores}", played.counts("scores"));
    }

    /// <summary>Seven moves are left after the first.</summary>
    [Fact]
    public void movesThatAreLeftEarn()
    {
        using var played = play(BOARD, "8, red 3", "");
        var scores = "";
        played.level.get<IEventDispatcher>().addEventListener(GameEvent.EXPLOSION, note);
        played.swap("2,3", Direction.BOTTOM);
        Assert.Equal("3560", scores);

        void note(Event _) => scores = played.counts("scores");
    }

    static PlayedLevel play(string board, string goals, string moves)
    {
        var played = new PlayedLevel(board.Replace(' ', '\n'), goals, rules: new Rules());
        foreach (var move in moves.Split("; ", StringSplitOptions.RemoveEmptyEntries))
            played.swap(move[..3], Direction.getDirectionByName(move[4..])!);
        return played;
    }

    class Rules : HeadlessConfiguration
    {
        public override void configureMatch3LogicClasses(IInjector gameInjector)
        {
            base.configureMatch3LogicClasses(gameInjector);
            gameInjector.MapOne<StoneGenerator, PollywinkStoneGenerator>();
            gameInjector.MapOne<ScoreController, PollywinkScoreController>();
        }
    }
}
