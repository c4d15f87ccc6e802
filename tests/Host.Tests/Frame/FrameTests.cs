using Xunit;

namespace Platform.Tests.Frame;

public sealed class FrameTests : IDisposable
{
    static readonly List<string> _calls = [];

    public FrameTests()
    {
        _calls.Clear();
        Host.Start(HostMode.Headless);
    }

    public void Dispose() => Host.Reset();

    class Teller : Script
    {
        protected virtual string Name => "script";

        public override void Woken() => _calls.Add($"{Name} woken");
        public override void Begun() => _calls.Add($"{Name} begun");
        public override void EachFrame() => _calls.Add(Name);
        public override void AfterFrame() => _calls.Add($"{Name} after");
        public override void Dropped() => _calls.Add($"{Name} dropped");
    }

    sealed class EarlyTeller : Teller
    {
        protected override string Name => "stage";
        public override int Turn => Turns.Stage;
    }

    sealed class Leaver : Script
    {
        public override int Turn => Turns.Entry;

        public override void EachFrame()
        {
            if (Clock.Frame == 2)
                Scenes.Load(1);
        }
    }

    sealed class Failing : Script
    {
        public override int Turn => Turns.Entry;
        public override void EachFrame() => throw new InvalidOperationException("broken on purpose");
    }

    [Fact]
    public void ScenesBeginTogetherRunInOrderAndEndAtOnce()
    {
        Host.EachFrame(Turns.Tweens, static _ => _calls.Add("tweens"));
        Scenes.Define(1, static () =>
        {
            var node = new Node("scene");
            node.Add<Teller>();
            node.Add<EarlyTeller>();
            node.Add<Leaver>();
        });
        Scenes.Load(1);

        Host.Step();
        Assert.Equal(
            ["script woken", "stage woken", "script begun", "stage begun", "stage", "script", "tweens", "stage after", "script after"],
            _calls);

        _calls.Clear();
        Host.Step();
        Assert.Empty(_calls);
        Host.Step();
        Assert.Equal(["script dropped", "stage dropped", "script woken", "stage woken"], _calls[..4]);
        Assert.Equal(0, Clock.SinceScene);
        Assert.Empty(Host.Faults);
    }

    [Fact]
    public void AFailingScriptIsLoggedAndStopsNobodyElse()
    {
        var node = new Node("scene");
        node.Add<Failing>();
        node.Add<Teller>();
        var logged = new List<LogKind>();
        App.Logged += (_, _, kind) => logged.Add(kind);
        Host.Step();
        Host.Step();
        Assert.Equal([LogKind.Exception, LogKind.Exception], logged);
        Assert.All(Host.Faults, static fault => Assert.Contains("broken on purpose", fault));
        Assert.Equal(2, _calls.FindAll(static c => c == "script").Count);
    }

    sealed class Still : Script
    {
        public override void EachFrame() => Node.Place = new Vec3(1, 1);
    }

    [Fact]
    public void ARestingFrameAllocatesNothing() => Rest(HostMode.Headless);

    [DrawnFact]
    public void ARestingFrameAllocatesNothingWhereItIsDrawn() => Rest(HostMode.OffScreen);

    static void Rest(HostMode mode)
    {
        Host.Start(mode);
        var mesh = new TriMesh();
        mesh.SetPoints([new(0, 0), new(9, 0), new(0, 9)]);
        mesh.SetTriangles([0, 1, 2]);
        for (var i = 0; i < 50; i++)
        {
            var node = new Node("still");
            node.Add<Still>();
            var painter = node.Add<Painter>();
            (painter.Mesh, painter.Paint) = (mesh, new Paint("Quorlin/Sprite"));
        }
        for (var i = 0; i < 30; i++)
            Host.Step();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Host.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
