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
}
