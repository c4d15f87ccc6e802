using injection;
using pellatrove.windows.dialogManager;
using pollywink.configurations;

namespace pollywink.sibling;

/// <summary>Says which of the sibling's classes stand in the place of this game's.</summary>
public class SiblingConfiguration : PollywinkConfiguration
{
    protected override void internalConfigureCoreClasses()
    {
        base.internalConfigureCoreClasses();
        injector.MapOne<DialogManager, SiblingDialogManager>();
    }
}
