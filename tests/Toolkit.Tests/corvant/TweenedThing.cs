using corvant;

namespace Toolkit.Tests.corvant;

/// <summary>Something with numbers to tween.</summary>
public class TweenedThing
{
    public float x { get; set; }
    public float y;
    public double progressUpdate { get; set; }
    public int score { get; set; }
    public float hidden { get; private set; }
}

/// <summary>Leaves nothing playing for the next test.</summary>
public abstract class TweenTestBase : IDisposable
{
    public void Dispose()
    {
        TweenLite.killAll();
        TweenLite.globalTimeScale(1);
        GC.SuppressFinalize(this);
    }
}
