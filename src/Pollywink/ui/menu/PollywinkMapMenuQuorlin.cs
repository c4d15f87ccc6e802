using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.ui.constructor.elements;
using quorlin.events;

namespace pollywink.ui.menu;

/// <summary>What lies above the map; later in the game also the way back to the tree of cats.</summary>
public class PollywinkMapMenuQuorlin : PollywinkTreeMenuQuorlin
{
    public const string TEMPLATE_SOCIAL_LANDSCAPE = "mapUI_landscape.json";
    public const string TEMPLATE_SOCIAL_PORTRAIT = "mapUI_portrait.json";
    public const string TEMPLATE_MOBILE_LANDSCAPE = "mapUI_landscape_mobile.json";
    public const string TEMPLATE_MOBILE_PORTRAIT = "mapUI_portrait.json";

    /// <summary>The last level without the way back.</summary>
    public const int BTN_TREE_VISIBLE_LEVEL = 10;

    public const string TREE_CLICKED = "treeClicked";

    [Element("TreeButton")] protected UIButton _treeButton;

    public override string getLandscapeName() => _repository.isMobile ? TEMPLATE_MOBILE_LANDSCAPE : TEMPLATE_SOCIAL_LANDSCAPE;

    public override string getPortraitName() => _repository.isMobile ? TEMPLATE_MOBILE_PORTRAIT : TEMPLATE_SOCIAL_PORTRAIT;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        update();
        _treeButton.addEventListener(Event.TRIGGERED, onTreeClick);
    }

    public override void update() => _treeButton.visible = _repository.user.findLastLevel() > BTN_TREE_VISIBLE_LEVEL;

    public virtual void onTreeClick(Event @event)
    {
        CategoryInterface.buttonClickState("treeClick");
        dispatchEventWith(TREE_CLICKED);
    }
}
