using injection;
using pellatrove.ui;
using pellatrove.ui.constructor.data;
using pellatrove.ui.menu;

namespace pollywink.ui.menu;

/// <summary>What lies above the tree of cats: what the player owns, and buttons for offers, tasks and friends.</summary>
public class PollywinkTreeMenuQuorlin : MapMenuQuorlin
{
    public const string QUEST_CLICKED = "questClicked";

    [Element("ButtonInviteFriends")] protected PollywinkInviteButtonSocial? _inviteSocial;
    [Element("ButtonInviteFriendsMob")] protected PollywinkInviteButtonMobile? _inviteMobile;
    [Element("IconsBlock")] protected PollywinkIconsBlockQuorlin? _iconsBlock;
    [Element("ButtonFreeCoins")] protected PollywinkFreeCoinsButtonQuorlin? _freeCoins;
    [Element("SaleButton")] protected UIActionButton? _saleButton;
    [Element("EventButton")] protected UIEventButton? _eventButton;

    protected TemplateData? _templateLandscape, _templatePortrait;

    public virtual string getLandscapeName() =>
        _repository.isMobile ? "mapUI_tree_landscape_mobile.json" : "mapUI_tree_landscape.json";

    public virtual string getPortraitName() => "mapUI_tree_portrait.json";

    public override void setTemplates()
    {
        _templateLandscape = UITemplateManager.screenTemplate(getLandscapeName());
        _templatePortrait = UITemplateManager.screenTemplate(getPortraitName());
    }

    public override TemplateData? getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData? getTemplateSocialPortrait() => _templatePortrait;

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        _inviteSocial?.updateVisibility();
        _inviteMobile?.updateVisibility();
    }

    /// <summary>The player has come further.</summary>
    public virtual void update() { }

    public override void dispose()
    {
        removeFromParent();
        base.dispose();
    }
}
