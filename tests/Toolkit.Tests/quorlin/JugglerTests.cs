/*
 * Exercises the juggler, which advances animated objects once a frame, on a headless host. Movers
 * log their name and the time they receive, then may run an action that changes the juggler or
 * throws. The tests compare that log with the frames stepped.
 */
using Platform;
using quorlin;
using quorlin.display;
using Xunit;

namespace Toolkit.Tests.quorlin;

public sealed class JugglerTests : IDisposable
{
    readonly Juggler _juggler;
    readonly List<string> _calls = [];

    public JugglerTests()
    {
        // The host is started before the Quorlin instance that is built on it.
        Host.Start(HostMode.Headless);
        _juggler = new Quorlin(new Sprite()).juggler;
    }

    public void Dispose()
    {
        // The time scale is static and would carry over into other tests.
        Quorlin.globalTimeScale = 1;
        Host.Reset();
    }

    sealed class Mover(Action<float> action) : IAnimatable
    {
        public void advanceTime(float time) => action(time);
    }

    Mover add(string name, Action? action = null)
    {
        var mover = new Mover(time =>
        {
            // Logged before the action runs, so a mover that throws still leaves an entry. The
            // invariant format keeps the decimal point.
            _calls.Add(FormattableString.Invariant($"{name} {time}"));
            action?.Invoke();
        });
        _juggler.add(mover);
        return mover;
    }

    [Fact]
    public void ObjectsMoveAtTheGamesSpeedAndMayJoinOnTheWay()
    {
        Quorlin.globalTimeScale = 0.5f;
        // Declared before it is assigned because the lambda has to capture it; it is set by the
        // time the first frame runs.
        IAnimatable? first = null;
        first = add("first", () =>
        {
            _juggler.remove(first!);
            add("joined");
        });
        add("second");

        // Half a second at half speed gives 0.25.
        Host.Step(0.5f);

        // The one behind a removed one waits for the next frame.
        Assert.Equal(["first 0.25", "joined 0.25"], _calls);
        Assert.Equal(0.25f, _juggler.elapsedTime);
    }

    [Fact]
    public void AFailingObjectStopsAllButNothingElse()
    {
        add("good");
        add("bad", static () => throw new InvalidOperationException("broken on purpose"));

        Host.Step();
        Host.Step();
        Host.Step();

        // Both calls come from the first frame. The failure empties the juggler, so the two later
        // steps call nobody and add no second fault.
        Assert.Equal(2, _calls.Count);
        Assert.Equal(0, _juggler.activeCount);
        Assert.Contains("broken on purpose", Assert.Single(Host.Faults));
        Assert.Contains(((MemoryLog)Host.Log).Entries, static e => e.Message == "[Juggler] Error object: Mover");
    }
}
