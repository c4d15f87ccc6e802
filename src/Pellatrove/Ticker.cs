/*
 * Passes the time of each frame on to callbacks, in milliseconds. start puts the ticker into the
 * juggler of the current Quorlin, which then drives advanceTime. That runs the frame listeners,
 * then the once-a-second ones when enough time has gathered, and only then carries out the
 * removals that were put off. stop leaves the juggler but keeps the listeners, while init empties
 * all three lists.
 */
using pellatrove.domain.singleton;
using quorlin;

namespace pellatrove;

/// <summary>Calls those who count time: in every frame, or once a second.</summary>
public class Ticker : ISingleton, IAnimatable
{
    const double SECOND = 1000;

    static Ticker? _instance;

    protected List<Action<float>> _listeners = [];
    protected List<Action<float>> _listeners1sec = [];
    protected List<Action<float>> _waitingToRemove = [];
    protected double _milliseconds;
    protected bool _isUpdating;
    protected bool _isInJuggler;

    public Ticker() => SingletonManager.getInstance().addSingleton(this);

    public static Ticker getInstance() => _instance ??= new Ticker();

    public virtual bool isUpdating => _isUpdating;

    public virtual void init()
    {
        (_listeners, _listeners1sec, _waitingToRemove) = ([], [], []);
        _milliseconds = 0;
    }

    public virtual void start()
    {
        // Without a current Quorlin the flag stays false, so start can be called again later.
        if (_isInJuggler || Quorlin.current == null) return;

        Quorlin.current.juggler.add(this);
        _isInJuggler = true;
    }

    public virtual void stop()
    {
        if (_isInJuggler) Quorlin.current?.juggler.remove(this);
        _isInJuggler = false;
    }

    public virtual void destroy()
    {
        stop();
        _instance = null;
    }

    /// <param name="callback">Gets the milliseconds of the frame; so with the other one.</param>
    public virtual void addListener(Action<float> callback) => add(_listeners, callback);

    public virtual void addListenerSec1(Action<float> callback) => add(_listeners1sec, callback);

    /// <summary>Ends both kinds of calls.</summary>
    /// <param name="force">Now, and not at the end of a tick.</param>
    public virtual void removeListener(Action<float> callback, bool force = false)
    {
        // A removal that waits keeps the indexes steady while call walks a list, but the callback
        // may still run until the tick ends.
        if (force)
            doRemoveOne(callback);
        else
            _waitingToRemove.Add(callback);
    }

    /// <inheritdoc cref="removeListener"/>
    public virtual void removeListenerSec1(Action<float> callback, bool force) => removeListener(callback, force);

    public virtual void advanceTime(float time)
    {
        var milliseconds = time * 1000;
        _milliseconds += milliseconds;
        _isUpdating = true;
        call(_listeners, milliseconds);
        if (_milliseconds >= SECOND)
        {
            // Listeners get the length of this frame, not 1000. From 990, a frame of 16 gives
            // 1006: one call, and 6 are kept. A frame of 2500 from 0 also gives one call, and 500
            // are kept.
            call(_listeners1sec, milliseconds);
            _milliseconds %= SECOND;
        }
        _isUpdating = false;

        if (_waitingToRemove.Count == 0) return;
        foreach (var callback in _waitingToRemove) doRemoveOne(callback);
        _waitingToRemove = [];
    }

    protected virtual void doRemoveOne(Action<float> callback)
    {
        _listeners.Remove(callback);
        _listeners1sec.Remove(callback);
    }

    static void add(List<Action<float>> listeners, Action<float> callback)
    {
        if (!listeners.Contains(callback)) listeners.Add(callback);
    }

    /// <summary>Listeners may add others on the way.</summary>
    static void call(List<Action<float>> listeners, float milliseconds)
    {
        // Count is read anew in each round, so a listener added on the way runs in the same tick;
        // a foreach would throw.
        for (var i = 0; i < listeners.Count; i++) listeners[i](milliseconds);
    }
}
