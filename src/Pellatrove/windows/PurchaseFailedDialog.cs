namespace pellatrove.windows;

/// <summary>Says that a purchase has failed.</summary>
public class PurchaseFailedDialog : PurchaseResultDialog
{
    public const string TEMPLATE = "PopupPurchaseFailed.json";
    public const string TRANSLATION_DOMAIN = "purchaseFailedDialog";

    public PurchaseFailedDialog() => _analyticsKey = "PurchaseFailedDialog";

    protected override string textDomain => TRANSLATION_DOMAIN;

    public override string getTemplateLandscapeName() => TEMPLATE;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfCount.text = "+0";
    }
}
