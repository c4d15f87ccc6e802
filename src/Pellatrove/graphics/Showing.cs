using dorrel.console;
using injection;
using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>
/// Pictures that play together, while the rules wait. When the last has ended, the rules go on: exactly once, and also when a
/// picture is missing, fails or never says that it has ended. The board itself is complete before anything is shown.
/// </summary>
/// <param name="owner">An object of the level. When that is left, nobody waits for the pictures any more.</param>
/// <param name="what">Is named in the log when a picture fails.</param>
/// <param name="onShown">Runs when all have ended.</param>
/// <example><code>
/// var showing = new Showing(this, "a platform's move", () => _ed.dispatchEvent(new GameEvent(Exploder.STONES_EXPLODED)));
/// foreach (var platform in platforms) showing.play(seconds, ended => animate(platform, ended));
/// showing.begun();
/// </code></example>
public sealed class Showing(object owner, string what, Action onShown)
{
    /// <summary>How much longer than expected a picture may take, in seconds.</summary>
    const float PATIENCE = 2;

    readonly object _owner = owner;

    string name => what;

    /// <summary>One for each picture, and one until all of them have begun.</summary>
    int _open = 1;

    /// <summary>Starts a picture.</summary>
    /// <param name="seconds">How long it should take.</param>
    /// <param name="show">Gets what it has to call at the end; calling it again does nothing.</param>
    public void play(float seconds, Action<Action> show)
    {
        var part = new Part(this);
        _open++;
        try
        {
            show(part.end);
        }
        catch (Exception e)
        {
            Cc.error($"{what} can't be shown.", e);
            part.end();
        }
        if (!part.hasEnded) Delayed.call0(seconds + PATIENCE, part.giveUp);
    }

    /// <summary>All pictures have been started.</summary>
    public void begun() => close();

    void close()
    {
        if (--_open == 0) onShown();
    }

    sealed class Part(Showing showing) : IOwned
    {
        public object Owner => showing._owner;

        public bool hasEnded { get; private set; }

        public void end()
        {
            if (hasEnded) return;
            hasEnded = true;
            Delayed.killCallsTo(giveUp);
            showing.close();
        }

        public void giveUp()
        {
            Cc.error($"{showing.name} never ends; the level goes on without it.");
            end();
        }
    }
}
