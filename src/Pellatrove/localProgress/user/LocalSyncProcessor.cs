namespace pellatrove.localProgress.user;

/// <summary>Remembers what the player has done offline.</summary>
[NotBuiltYet]
public class LocalSyncProcessor
{
    /// <summary>Something hasn't reached the server yet.</summary>
    public virtual bool needSync => false;

    public virtual void setLocalChanged(bool changed) { }
}
