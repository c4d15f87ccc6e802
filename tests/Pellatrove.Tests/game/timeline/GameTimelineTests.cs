using Xunit;

namespace pellatrove.game.timeline;

public class GameTimelineTests
{
    [Fact]
    public void Actions_run_at_their_frame_in_the_order_filed()
    {
        var timeline = new GameTimeline();
        var log = new List<string>();
        void add(string name, float offset) => timeline.addAction(new Note(() => log.Add(name)), offset);

        add("c", 0.05f);
        add("d", 0.05f);
        add("b", 0.005f);
        add("a", 0);
        Assert.Equal(["a"], log);
        timeline.advanceTime(0.009f);
        Assert.Equal(["a"], log);
        timeline.advanceTime(0.05f);
        Assert.Equal(["a", "b"], log);
        timeline.advanceTime(0.015f);
        Assert.Equal(["a", "b", "c", "d"], log);
    }

    [Fact]
    public void Action_filed_for_the_running_frame_still_runs()
    {
        var timeline = new GameTimeline();
        var ran = false;
        timeline.addAction(new Note(() => timeline.addAction(new Note(() => ran = true), 0.001f)), 0.001f);
        timeline.playNextFrame();
        Assert.True(ran);
    }

    class Note(Action note) : IGameTimelineAction
    {
        public void added(GameTimeline timeline)
        {
        }

        public void execute() => note();
    }
}
