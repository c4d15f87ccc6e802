/*
 * Offers one of two buttons: asking friends for a life, or connecting first. The choice is made
 * when the tile is built and again when the dialog for connecting closes, so a login swaps the
 * buttons without the tile being built anew.
 */
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.social;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.buyLifeDialog;

/// <summary>Friends can send lives. It is seen only where there is a network to find them in.</summary>
public class AskLifeTile : UIElement
{
    [Element("tfText")] protected TextField _tfText;
    [Element("ButtonAsk")] protected UIButton _buttonAsk;
    [Element("ButtonAsk.tfLabel")] protected TextField _tfAskLabel;
    [Element("ButtonFbConnect")] protected UIFBConnectButton _buttonFBConnect;
    [Element("ButtonFbConnect.tfLabel")] protected TextField _txtFacebookLabel;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfText.text = T.domainText(BuyLifeDialog.TRANSLATION_DOMAIN, "txtAsk");
        _buttonAsk.label = T.domainText(BuyLifeDialog.TRANSLATION_DOMAIN, "btnAskLabel");
        updateUIForMobileFacebook();
        _buttonAsk.addEventListener(Event.TRIGGERED, onAskClick);
    }

    /// <summary>On a phone, only who is logged in has friends to ask.</summary>
    public virtual void updateUIForMobileFacebook()
    {
        visible = SocialApi.getInstance().network != null;
        // Only a mobile player who isn't logged in gets the connect button. Elsewhere the ask
        // button shows whether he is logged in or not.
        var canConnect = ApplicationConfig.getInstance().isMobile && !SocialApi.getInstance().isLoginedIn;
        _buttonAsk.visible = !canConnect;
        _buttonFBConnect.visible = canConnect;
        // The method hands itself over as the callback. If he closes the dialog without logging
        // in, the connect button stays and the callback is set again.
        if (canConnect) _buttonFBConnect.setLogInOutParameters(true, false).setConnectDialogCloseCallback(updateUIForMobileFacebook);
    }

    public virtual void onAskClick(Event @event)
    {
        CategoryInterface.buttonClickDialog("btnAsk_ask");
        // The request id tells the friend list that a life is being asked for.
        SocialApi.getInstance().openFriendListDialog(new FriendsListParams { requestId = Reward.TH_LIFE });
    }
}
