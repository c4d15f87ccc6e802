using System.Globalization;
using injection;
using pellatrove.domain;
using pellatrove.locale;
using pellatrove.social;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pellatrove.ui.constructor.elements;

/// <summary>Connects the player with the social network or takes him out, and shows the coins that connecting earns.</summary>
public class UIFBConnectButton : UIButton
{
    [Element(LABEL_NAME)] protected TextField? _txtButtonFacebookLabel;
    [Element("FbBonusCoins")] protected DisplayObject? _fbBonusCoins;
    [Element("FbBonusCoins.tfCount")] protected TextField? _fbBonusCoinsTextCount;

    protected bool _doLoginParam, _doLogoutParam;
    protected Action? _fbConnectDialogClosedCallback;

    /// <summary>Never true where there is no network to log in to.</summary>
    public override bool visible
    {
        get => base.visible;
        set => base.visible = value && SocialApi.getInstance().network != null;
    }

    public virtual UIFBConnectButton setConnectDialogCloseCallback(Action? callback)
    {
        _fbConnectDialogClosedCallback = callback;
        return this;
    }

    /// <summary>What a click may do.</summary>
    public virtual UIFBConnectButton setLogInOutParameters(bool doLogin, bool doLogout)
    {
        (_doLoginParam, _doLogoutParam) = (doLogin, doLogout);
        return this;
    }

    public override void onUIInitialized()
    {
        // It has been visible from the beginning, and nobody has asked for the network yet.
        visible = visible;
        updateButtonUI();
        SocialApi.getInstance().addEventListener(SocialEvent.LOGIN_CHANGED, socialApi_LoginChangedHandler);
        if (Repository.getInstance().gameConfig is { } config)
            _fbBonusCoinsTextCount?.text = config.rewardsForFacebookLogin.ToString(CultureInfo.InvariantCulture);
        addEventListener(Event.TRIGGERED, onButtonClicked);
    }

    public override void onLangChanged() => updateButtonUI();

    public virtual void onButtonClicked(Event @event) => Repository.getInstance().fbConnectManager
        .logInOutAndShowDialog(_doLoginParam, _doLogoutParam, onFacebookConnectDialogClosed);

    public virtual void onFacebookConnectDialogClosed() => _fbConnectDialogClosedCallback?.Invoke();

    public virtual void updateButtonUI()
    {
        var isConnected = Repository.getInstance().socialUser?.isActualUser() == true;
        _txtButtonFacebookLabel?.text = T.domainText("common", isConnected ? "buttonFacebookLogout" : "buttonFacebookLogin");
        _fbBonusCoins?.visible = !SocialApi.getInstance().isLoginedIn && !ApplicationConfig.getInstance().isSyncedWithFB;
    }

    public virtual void socialApi_LoginChangedHandler(BusEvent @event) => updateButtonUI();

    public override void dispose()
    {
        SocialApi.getInstance().removeEventListener(SocialEvent.LOGIN_CHANGED, socialApi_LoginChangedHandler);
        removeEventListener(Event.TRIGGERED, onButtonClicked);
        base.dispose();
    }
}
