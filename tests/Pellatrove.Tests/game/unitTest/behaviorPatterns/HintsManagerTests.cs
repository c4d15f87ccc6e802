using pellatrove.domain;
using pellatrove.game.generators;
using pellatrove.game.headless;
using Xunit;
using FrameEvent = quorlin.events.Event;

namespace pellatrove.game.unitTest.behaviorPatterns;

public class HintsManagerTests
{
    const string BOARD = """
        BPYGR
        RYPYR
        RBBPB
        GYRBG
        RGGRR
        """;

    [Fact]
    public void Tries_a_move_a_frame_and_leaves_no_trace()
    {
        using var played = new PlayedLevel(BOARD, "5, red 6");
        var hints = played.level.get<HintsManager>();
        var isComplete = false;
        hints.addEventListener("combination_analize_complete", _ => isComplete = true);
        var before = BoardText.print(played.level.get<FieldTable>()) + played.level.counter;

        var frames = 0;
        while (!isComplete)
        {
            hints.onEnterFrame(new FrameEvent(FrameEvent.ENTER_FRAME));
            frames++;
        }
        var best = hints.getBestCombination()!;
        Assert.Equal(7, frames);
        Assert.Equal(6, hints.getCombinations().Count);
        Assert.Equal((2, 3, Direction.BOTTOM), (best.stone.posX, best.stone.posY, best.direction));
        Assert.Equal((12, 1), (best.priority, best.checkerType));
        Assert.Equal(before, BoardText.print(played.level.get<FieldTable>()) + played.level.counter);
        Assert.Equal(882, played.level.get<RandomGenerator>().nextInt(1000));
    }

    /// <summary>What is best about the best move. The goal is blue stones.</summary>
    [Theory]
    [InlineData("RRGR", BehaviorData.TYPE_RANDOM, 0)]
    [InlineData("BBGB", BehaviorData.TYPE_EXECUTED_GOAL, 12)]
    [InlineData("RRGR ##R#", BehaviorData.TYPE_BONUS_COMBINATION, 12)]
    [InlineData("sR", BehaviorData.TYPE_SUPER_COMBO, 7)]
    [InlineData("B### RRGR", BehaviorData.TYPE_BOTTOM, 0)]
    [InlineData("RRGR B###", BehaviorData.TYPE_RADIUS_2, 6)]
    [InlineData("RRGR #### B###", BehaviorData.TYPE_RADIUS_3, 12)]
    [InlineData("RrGR", BehaviorData.TYPE_KEYS, 0)]
    [InlineData("RRGR X###", BehaviorData.TYPE_BARRIERS, 0)]
    [InlineData("RRGR H###", BehaviorData.TYPE_HORNS, 0)]
    [InlineData("RRGR I###", BehaviorData.TYPE_INKWELL, 0)]
    [InlineData("RRGR C###", BehaviorData.TYPE_CHEST, 0)]
    public void Knows_what_a_move_is_good_for(string rows, int type, int priority)
    {
        using var played = new PlayedLevel(rows.Replace(' ', '\n') + "\nr effect_key", "5, blue 9");
        var best = played.level.findHint()!;
        Assert.Equal((type, priority), (best.checkerType, best.priority));
    }
}
