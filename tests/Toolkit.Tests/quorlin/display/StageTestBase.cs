using Platform;
using quorlin;
using quorlin.display;

namespace Toolkit.Tests.quorlin.display;

/// <summary>An empty stage of 800 by 600.</summary>
public abstract class StageTestBase : IDisposable
{
    protected readonly Sprite _root;
    protected readonly Stage _stage;

    protected StageTestBase()
    {
        Host.Start(HostMode.Headless, 800, 600);
        _root = new Sprite();
        _stage = new Quorlin(_root).stage;
    }

    public void Dispose() => Host.Reset();

    protected static Quad add(DisplayObjectContainer parent, string name, float x = 0, float y = 0, float width = 100, float height = 100)
    {
        var quad = new Quad(width, height) { name = name, x = x, y = y };
        parent.addChild(quad);
        return quad;
    }
}
