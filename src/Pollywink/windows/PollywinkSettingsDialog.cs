using pellatrove.windows;

namespace pollywink.windows;

/// <summary>Has words beside all switches.</summary>
public class PollywinkSettingsDialog : SettingsDialog
{
    public override void onLangChanged()
    {
        base.onLangChanged();
        setLabels();
    }
}
