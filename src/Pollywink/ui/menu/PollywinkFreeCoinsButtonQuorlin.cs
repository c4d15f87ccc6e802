using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using quorlin.text;
using vantex.display;
using vantex.events;

namespace pollywink.ui.menu;

/// <summary>Leads to the coins that a social network gives away.</summary>
public class PollywinkFreeCoinsButtonQuorlin : UIButton
{
    [Element("tfTitle")] protected TextField? tfTitle;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        onLangChanged();
        update();
    }

    public override void onLangChanged() => tfTitle?.text = T.domainText("shopCoinsDialog", "freeCoins");

    public virtual void update() => visible = !Repository.getInstance().isMobile && Repository.getInstance().user.allowFreeCoins;

    public override void triggered()
    {
        // The network's window would stay behind the full screen.
        if (Repository.getInstance().isFullScreen) Repository.getInstance().dispatchEvent(new Event(StageDisplayState.NORMAL.ToString()));
        CategoryInterface.buttonClickDialog("btnFreeCoins");
        SocialApi.getInstance().showFreeCoinsBox();
    }
}
