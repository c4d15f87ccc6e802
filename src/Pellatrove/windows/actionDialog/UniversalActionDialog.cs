using pellatrove.domain;
using pellatrove.domain.billingItem;
using pellatrove.loader;

namespace pellatrove.windows.actionDialog;

/// <summary>Sells what fits the player and no season. It always looks the same.</summary>
public class UniversalActionDialog : ActionManyStatesDialog
{
    public override string getTranslationDomain() => $"action{BillingAction.UNIVERSAL_ACTION}Dialog";
    public override string getImagesPath() => $"{CoreLoader.ACTIONS_IMAGES_URL}{BillingAction.UNIVERSAL_ACTION}/";
    public override void setState(BillingItem item) => showStages(true, 1);
    public override void loadImages() { }
}
