using vantex.events;

namespace pellatrove.domain;

/// <summary>Asks parts of the interface to stand still for a while.</summary>
public class UIEvent(string eventType, object? data = null) : Event(eventType)
{
    // On the repository: the panels keep the old numbers while rewards fly to them.
    public const string FREEZE_PANELS = "freezePanels";
    public const string UNFREEZE_PANELS = "unFreezePanels";

    // On the bus of the application: the map can't be moved.
    public const string FREEZE_SCROLL_CONTROLLERS = "freezeScrollControllers";
    public const string UNFREEZE_SCROLL_CONTROLLERS = "unfreezeScrollControllers";

    /// <summary>On the bus of the application, with the name of the booster that was bought.</summary>
    public const string BOOSTER_DIALOG_SUCCES_BUY = "boosterDialogSuccesBuy";

    public virtual object? data { get; } = data;
}
