using vantex.events;

namespace pellatrove.ui;

/// <summary>Shows an old value while a reward is on its way to it.</summary>
public interface IFreezePanel
{
    /// <summary>Shows the true value again.</summary>
    void unfreeze(Event? @event = null);
}
