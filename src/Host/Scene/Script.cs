namespace Platform;

/// <summary>Something that lives on a node and is called by the frame loop.</summary>
public abstract class Script
{
    internal Script? NextOnNode;

    public Node Node { get; internal set; } = null!;

    /// <summary>Switched off, a script's frame calls are left out, and a painter draws nothing.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Scripts with a lower turn run earlier in each frame; equal ones in the order they were added.</summary>
    public virtual int Turn => 0;

    /// <summary>Called while the script is being added to its node.</summary>
    public virtual void Woken() { }

    /// <summary>Called once, before the first <see cref="EachFrame"/>, as soon as the node is shown.</summary>
    public virtual void Begun() { }

    public virtual void EachFrame() { }

    /// <summary>Called after every script's <see cref="EachFrame"/>.</summary>
    public virtual void AfterFrame() { }

    /// <summary>Called when the node is removed.</summary>
    public virtual void Dropped() { }
}
