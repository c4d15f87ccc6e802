using quorlin.display;
using quorlin.events;
using vantex.errors;
using Xunit;

namespace Toolkit.Tests.quorlin.events;

public class EventDispatcherTests
{
    readonly List<string> _calls = [];
    readonly EventDispatcher _dispatcher = new();

    void once(Event @event)
    {
        _calls.Add("once");
        _dispatcher.removeEventListener("test", once);
    }

    void last(Event @event) => _calls.Add("last");

    void adder(Event @event)
    {
        _calls.Add("adder");
        _dispatcher.addEventListener("test", last);
    }

    [Fact]
    public void ListenersMayComeAndGoWhileTheyAreCalled()
    {
        _dispatcher.addEventListener("test", once);
        _dispatcher.addEventListener("test", once);
        _dispatcher.addEventListener("test", adder);

        _dispatcher.dispatchEventWith("test");
        Assert.Equal(["once", "adder"], _calls);

        _calls.Clear();
        _dispatcher.dispatchEventWith("test");
        Assert.Equal(["adder", "last"], _calls);
    }

    [Theory]
    [InlineData("", "child first, child second, parent, top")]
    [InlineData("stop", "child first, child second")]
    [InlineData("stop at once", "child first")]
    public void EventsClimbUntilTheyAreStopped(string what, string expected)
    {
        Sprite top = new(), parent = new(), child = new();
        top.addChild(parent);
        parent.addChild(child);
        child.addEventListener("test", e =>
        {
            _calls.Add("child first");

            // The way up was fixed before.
            child.removeFromParent();
            if (what == "stop")
                e.stopPropagation();
            if (what == "stop at once")
                e.stopImmediatePropagation();
        });
        child.addEventListener("test", _ => _calls.Add("child second"));
        parent.addEventListener("test", _ => _calls.Add("parent"));
        top.addEventListener("test", e =>
        {
            Assert.Same(child, e.target);
            Assert.Same(top, e.currentTarget);
            _calls.Add("top");
        });

        child.dispatchEventWith("test", true);

        Assert.Equal(expected, string.Join(", ", _calls));
    }

    [Fact]
    public void AnEventThatIsSentOnEndsWithItsFirstTarget()
    {
        EventDispatcher other = new();
        other.addEventListener("test", e => Assert.Same(other, e.target));
        _dispatcher.addEventListener("test", e =>
        {
            other.dispatchEvent(e);
            Assert.Same(_dispatcher, e.target);
            _calls.Add("sent on");
        });

        _dispatcher.dispatchEventWith("test");

        Assert.Equal(["sent on"], _calls);
    }

    [Fact]
    public void BroadcastsReachEverythingBelow()
    {
        Sprite top = new(), parent = new(), child = new();
        top.addChild(parent);
        parent.addChild(child);
        child.addEventListener(WheelEvent.SCROLL_DISABLE, last);

        top.broadcastEvent(new Event(WheelEvent.SCROLL_DISABLE));

        Assert.Equal(["last"], _calls);
        Assert.Throws<ArgumentError>(() => top.broadcastEvent(new Event("test", true)));
    }
}
