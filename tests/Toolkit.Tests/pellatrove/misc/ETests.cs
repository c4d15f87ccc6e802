/*
 * Covers one-time callbacks on an event dispatcher: E.once registers them, a dispatch runs and
 * forgets them, and unTrigger or unTriggerEvent drops them before they run. A small dispatcher
 * stands in for an animation and exposes its listener list, so the tests can see how many real
 * listeners E attaches and whether it takes them away again.
 */
using pellatrove.misc;
using quorlin.events;
using Xunit;

namespace Toolkit.Tests.pellatrove.misc;

public class ETests
{
    readonly Animation _animation = new();
    readonly List<string> _calls = [];

    /// <summary>A dispatcher that calls what is registered at that moment.</summary>
    class Animation : IEventDispatcher
    {
        public readonly List<(string type, Action<Event> listener)> listeners = [];

        public void addEventListener(string type, Action<Event> listener) => listeners.Add((type, listener));

        /// <summary>
        /// Tuples and delegates compare by value, so passing the same method again finds the entry,
        /// and only the first match goes.
        /// </summary>
        public void removeEventListener(string type, Action<Event> listener) => listeners.Remove((type, listener));

        public bool hasEventListener(string type) => listeners.Exists(l => l.type == type);

        public void dispatchEventWith(string type, bool bubbles = false, object? data = null) =>
            dispatchEvent(new Event(type, bubbles, data));

        public void dispatchEvent(Event e)
        {
            e.setCurrentTarget(this);
            // The copy lets a listener add or remove listeners while it runs; one added now is
            // first called by the next dispatch.
            foreach (var (type, listener) in listeners.ToArray())
            {
                if (type == e.type)
                    listener(e);
            }
        }
    }

    /// <summary>
    /// Registers itself again while it is being run. It must then wait for the next dispatch, not
    /// run twice in this one.
    /// </summary>
    void again()
    {
        _calls.Add("again");
        E.once(_animation, "complete", again);
    }

    [Fact]
    public void CallbacksRunOnceInTheirOrder()
    {
        E.once(_animation, "complete", again);
        E.once(_animation, "complete", () => _calls.Add("second"));
        // Callbacks for one type share a single listener on the dispatcher.
        Assert.Single(_animation.listeners);

        _animation.dispatchEventWith("complete");
        Assert.Equal(["again", "second"], _calls);
        _animation.dispatchEventWith("complete");
        Assert.Equal(["again", "second", "again"], _calls);
        // The second dispatch registered "again" once more, so that entry is dropped here.
        E.unTrigger(_animation);
    }

    [Fact]
    public void WhatIsForgottenNeverRunsAndLeavesNoListener()
    {
        E.once(_animation, "complete", again);
        E.once(_animation, "loop", again);
        E.once(_animation, "loop", () => _calls.Add("kept"));
        // Naming a callback drops just that one and leaves "kept" in place. Null drops all
        // callbacks of the type, and the result tells whether anything was there to drop.
        Assert.True(E.unTriggerEvent(_animation, "loop", again));
        Assert.True(E.unTriggerEvent(_animation, "complete", null));
        Assert.False(E.unTriggerEvent(_animation, "complete", null));
        _animation.dispatchEventWith("complete");
        _animation.dispatchEventWith("loop");
        Assert.Equal(["kept"], _calls);

        E.once(_animation, "complete", again);
        E.unTrigger(_animation);
        // Neither the "loop" event that has run nor the "complete" one just dropped may leave a
        // listener behind.
        Assert.Empty(_animation.listeners);
        Assert.Null(E.getData(_animation, "complete"));
    }
}
