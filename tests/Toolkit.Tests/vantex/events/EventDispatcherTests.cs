using vantex.events;
using Xunit;

namespace Toolkit.Tests.vantex.events;

public class EventDispatcherTests
{
    readonly EventDispatcher _bus = new();
    readonly List<string> _calls = [];

    void a(Event e) => _calls.Add("A");
    void c(Event e) => _calls.Add("C");
    void d(Event e) => _calls.Add("D");
    void e(Event e) => _calls.Add("E");

    void bSwapsAForE(Event e)
    {
        _calls.Add("B");
        _bus.removeEventListener("x", a);
        _bus.addEventListener("x", this.e, priority: 100);
    }

    [Fact]
    public void ListenersRunByPriorityWhileTheListChanges()
    {
        _bus.addEventListener("x", a);
        _bus.addEventListener("x", bSwapsAForE, priority: int.MaxValue);
        _bus.addEventListener("x", c, priority: int.MinValue);
        _bus.addEventListener("x", d, priority: 5);
        _bus.addEventListener("x", bSwapsAForE);

        _bus.dispatchEvent(new Event("x"));
        Assert.Equal(["B", "D", "C"], _calls);

        _calls.Clear();
        _bus.dispatchEvent(new Event("x"));
        Assert.Equal(["B", "E", "D", "C"], _calls);
    }

    [Fact]
    public void AListenerThatIsRemovedAndAddedAgainWaitsForTheNextEvent()
    {
        void renew(Event e)
        {
            _bus.removeEventListener("x", a);
            _bus.addEventListener("x", a);
        }
        _bus.addEventListener("x", renew);
        _bus.addEventListener("x", a);

        _bus.dispatchEvent(new Event("x"));
        Assert.Empty(_calls);
    }

    [Fact]
    public void OnlyTheImmediateStopEndsADispatch()
    {
        _bus.addEventListener("soft", e => e.stopPropagation(), priority: 1);
        _bus.addEventListener("soft", a);
        _bus.addEventListener("hard", e => e.stopImmediatePropagation(), priority: 1);
        _bus.addEventListener("hard", c);

        Assert.True(_bus.dispatchEvent(new Event("soft")));
        Assert.True(_bus.dispatchEvent(new Event("hard")));
        Assert.Equal(["A"], _calls);
    }

    [Fact]
    public void CaptureListenersHearOnlyTheCapturingPhase()
    {
        _bus.addEventListener("x", a, useCapture: true);
        _bus.addEventListener("x", a);
        _bus.dispatchEvent(new Event("x"));
        Assert.Equal(["A"], _calls);

        _bus.removeEventListener("x", a);
        _bus.dispatchEvent(new Event("x"));
        Assert.Equal(["A"], _calls);

        var capturing = new Event("x");
        capturing.nmeSetPhase(EventPhase.CAPTURING_PHASE);
        _bus.dispatchEvent(capturing);
        Assert.Equal(["A", "A"], _calls);
    }

    [Fact]
    public void AnEventKeepsItsFirstSender()
    {
        var sender = new EventDispatcher(_bus);
        var relay = new EventDispatcher();
        sender.addEventListener("x", e => relay.dispatchEvent(e));
        relay.addEventListener("x", e => Assert.Same(_bus, e.target));

        var sent = new Event("x");
        Assert.False(_bus.dispatchEvent(sent));
        Assert.Null(sent.target);
        Assert.True(sender.dispatchEvent(sent));
        Assert.Same(_bus, sent.currentTarget);
    }

    [Fact]
    public void ATypeStaysKnownAfterItsLastListenerLeft()
    {
        _bus.addEventListener("x", a);
        _bus.removeEventListener("x", a);
        Assert.True(_bus.dispatchEvent(new Event("x")));
        Assert.Equal((false, true), (_bus.hasEventListener("x"), _bus.willTrigger("x")));
        Assert.Equal((false, false), (_bus.dispatchEvent(new Event("y")), _bus.willTrigger("y")));
    }

    public static TheoryData<Event, string> Texts => new()
    {
        { new Event("a", true), "[Event type=a bubbles=true cancelable=false]" },
        { new TextEvent("a", text: "b"), "[TextEvent type=a bubbles=false cancelable=false text=b]" },
        { new ErrorEvent("a", text: null, id: 7), "[ErrorEvent type=a bubbles=false cancelable=false text= errorID=7]" },
        { new IOErrorEvent("a"), "[IOErrorEvent type=a bubbles=true cancelable=false text= errorID=0]" },
        { new FullScreenEvent("a", fullScreen: true), "[FullScreenEvent fullScreen=true interactive=false]" },
        {
            new MouseEvent("a", localX: 1.5f, altKey: true, delta: -3),
            "[MouseEvent type=a bubbles=true cancelable=false localX=1.5 localY=0 relatedObject= ctrlKey=false altKey=true" +
            " shiftKey=false buttonDown=false delta=-3]"
        },
    };

    [Theory]
    [MemberData(nameof(Texts))]
    public void ACloneIsOfTheSameClassWithTheSameContents(Event original, string text)
    {
        var clone = original.clone();
        Assert.NotSame(original, clone);
        Assert.Equal(original.GetType(), clone.GetType());
        Assert.Equal(text, clone.ToString());
    }
}
