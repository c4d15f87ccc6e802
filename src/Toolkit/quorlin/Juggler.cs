using dorrel.console;
using Platform;

namespace quorlin;

/// <summary>Moves everything on that registered with it, once a frame.</summary>
public class Juggler : Script
{
    readonly List<IAnimatable> mObjects = new(512);
    int mI;
    bool mEnabled = true;
    bool mTickSuccess = true;

    public override int Turn => Turns.Juggler;

    /// <summary>How many objects are moved on.</summary>
    public int activeCount => mObjects.Count;

    /// <summary>Seconds that passed for the objects.</summary>
    public float elapsedTime { get; private set; }

    /// <summary>An object that is added twice moves twice as fast.</summary>
    public virtual void add(IAnimatable @object) => mObjects.Add(@object);

    public virtual void remove(IAnimatable @object) => mObjects.Remove(@object);

    public bool contains(IAnimatable @object) => mObjects.Contains(@object);

    /// <summary>Nothing moves any more.</summary>
    public void disable() => mEnabled = false;

    public void purge() => mObjects.Clear();

    public override void AfterFrame()
    {
        if (!mEnabled)
            return;
        if (!mTickSuccess)
        {
            stopAfterFailure();
            return;
        }
        mTickSuccess = false;
        var time = Clock.Step * Quorlin.globalTimeScale;
        elapsedTime += time;

        // What is added on the way moves in this frame too. Behind a removed one, the next waits for the next frame.
        for (mI = 0; mI < mObjects.Count; mI++)
        {
            var place = FrameTimes.Enter(mObjects[mI]);
            mObjects[mI].advanceTime(time);
            FrameTimes.Leave(place);
        }
        mTickSuccess = true;
    }

    void stopAfterFailure()
    {
        Cc.warnch("Juggler", "There was an error in juggler function. Clearing juggler list to prevent error cycling");
        if (mI < mObjects.Count)
            Cc.warnch("Juggler", $"Error object: {mObjects[mI].GetType().Name}");
        purge();
        Enabled = false;
    }
}
