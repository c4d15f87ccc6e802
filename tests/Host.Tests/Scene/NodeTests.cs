using Xunit;

namespace Platform;

public class NodeTests : IDisposable
{
    static readonly List<string> _calls = [];

    public NodeTests()
    {
        Host.Start(HostMode.Headless);
        _calls.Clear();
    }

    public void Dispose() => Host.Reset();

    [Fact]
    public void ChildrenFollowTheirParents()
    {
        var parent = new Node("parent") { Place = new Vec3(10, 20), Angle = 90, Scale = new Vec3(2, 3) };
        var child = new Node("child") { Place = new Vec3(1, 1) };
        child.Attach(parent);
        Near(7, 22, child.ToWorld(Vec2.Zero));
        Near(5, 7, child.ToLocal(child.ToWorld(new Vec2(5, 7))));
        Near(2, 3, child.WorldScale);

        parent.Place = new Vec3(0, 0);
        Near(-3, 2, child.ToWorld(Vec2.Zero));
        parent.Scale = new Vec3(0, 1);
        Assert.Equal(Vec2.Zero, child.ToLocal(new Vec2(5, 5)));
        child.Attach(null);
        Near(1, 1, child.ToWorld(Vec2.Zero));

        static void Near(float x, float y, Vec2 found)
        {
            Assert.Equal(x, found.X, 0.001f);
            Assert.Equal(y, found.Y, 0.001f);
        }
    }

    [Fact]
    public void ARemovedSubtreeIsDead()
    {
        var parent = new Node("parent");
        var child = new Node("child");
        child.Attach(parent);
        child.Add<Recorder>();
        parent.Remove();
        Assert.True(child.Removed);
        Assert.Equal(["woken", "dropped"], _calls);

        child.Attach(null);
        child.Place = new Vec3(1, 1);
        child.Remove();
        Assert.False(child.ShownInTree);
        Assert.Equal(Vec3.Zero, child.Place);
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void ANodeCannotHangBelowItself()
    {
        var parent = new Node("parent");
        var child = new Node("child");
        child.Attach(parent);
        Assert.Throws<ArgumentException>(() => parent.Attach(child));
    }

    [Fact]
    public void ScriptsBeginOnceShownAndAFailingOneStopsNoOther()
    {
        var hidden = new Node("hidden") { Shown = false };
        hidden.Add<Failing>();
        hidden.Add<Recorder>();
        Host.Step();
        Assert.Equal(["woken"], _calls);

        hidden.Shown = true;
        Host.Step();
        Host.Step();
        Assert.Equal(["woken", "begun", "frame", "after", "frame", "after"], _calls);
    }

    sealed class Recorder : Script
    {
        public override void Woken() => _calls.Add("woken");
        public override void Begun() => _calls.Add("begun");
        public override void EachFrame() => _calls.Add("frame");
        public override void AfterFrame() => _calls.Add("after");
        public override void Dropped() => _calls.Add("dropped");
    }

    sealed class Failing : Script
    {
        public override int Turn => -1;
        public override void Begun() => throw new InvalidOperationException("begun");
        public override void EachFrame() => throw new InvalidOperationException("frame");
    }
}
