using injection;
using pellatrove.loader;
using pellatrove.location;
using pellatrove.ui.constructor.fonts;
using pellatrove.windows.dialogManager;
using pollywink.configurations;
using quenby.location.factory;
using quenby.ui.field.constructor.fonts;

namespace pollywink.sibling;

/// <summary>Says which of the sibling's classes stand in the place of this game's.</summary>
class SiblingConfiguration : PollywinkConfiguration
{
    protected override void internalConfigureCoreClasses()
    {
        base.internalConfigureCoreClasses();
        injector.MapOne<DialogManager, SiblingDialogManager>();
        injector.MapOne<CoreLoader, SiblingCoreLoader>();
        injector.MapOne<LocationFactory, QuenbyLocationFactory>();
        injector.MapOne<BitmapFontsManager, QuenbyBitmapFontsManager>();
    }
}
