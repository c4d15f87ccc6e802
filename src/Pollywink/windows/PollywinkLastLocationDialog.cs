using pellatrove.locale;
using pellatrove.windows;

namespace pollywink.windows;

/// <summary>Here a cat on the tree can't be visited yet.</summary>
public class PollywinkLastLocationDialog : ComingSoonDialog
{
    public new const string TRANSLATION_DOMAIN = "locationUnlockDialog";

    protected override string pageButton => "btnAsk_group";

    public override void initialize()
    {
        base.initialize();
        _analyticsKey = "LastLocationDialog";
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _tfDescr.text = T.domainText(TRANSLATION_DOMAIN, hasPage ? "txtStory" : "txtNoPage");
        if (hasPage) _buttonOk.label = T.domainText(TRANSLATION_DOMAIN, "btnAsk");
    }
}
