using pellatrove.domain.mails;
using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.windows.mailDialog;

namespace quenby.windows.mapMenuDialog.tabs.items;

/// <summary>A letter on the page of letters.</summary>
public class MailTabTile(MailData data, IMailListController controller) : MailDialogTile(data, controller)
{
    public const string TEMPLATE = "MailItem.json";
    public const string TEMPLATE_MOB_16x9 = "MailItem_landscape.json";

    public override TemplateData? getTemplateSocialLandscape() => UITemplateManager.dialogTemplate(TEMPLATE);
    public override TemplateData? getTemplateMobileLandscape16x10() => UITemplateManager.dialogTemplate(TEMPLATE_MOB_16x9);

    /// <summary>The button's own look says whether it can be pressed.</summary>
    public override void btnMessageEnabled() => _btnMessage!.enabled = _availableLife && _enabled;
}
