using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.misc;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.popupGameUpdate;

/// <summary>Leads to a newer version of the game, without which it may be unable to go on.</summary>
public class PopupGameUpdate : DialogWindowQuorlin
{
    /// <summary>There is a new program.</summary>
    public const string TYPE_FLASH_RELOAD = "flash_reload";

    /// <summary>There are new files, such as locations.</summary>
    public const string TYPE_STATIC_RELOAD = "static_reload";

    public const string TRANSLATION_DOMAIN = "softUpdate";
    public const string TEMPLATE_NAME_UNIVERSAL = "PopupGameUpdate.json";

    const string CHANNEL = "App";

    [Element("PopupCanvas.ButtonUpdate")] protected UISecurityButton _buttonUpdate;
    [Element("PopupCanvas.tfText")] protected TextField _tfText;

    protected GameUpdateParams _gameUpdateParams;

    public PopupGameUpdate() => useLayout(TEMPLATE_NAME_UNIVERSAL);

    static bool isMobile => ApplicationConfig.getInstance().isMobile;

    public override string getDialogContainerName() => DialogWindowConstants.CONTAINER_TOP;

    public override void initialize()
    {
        _gameUpdateParams = (GameUpdateParams)_params!;
        _tfTitle.text = _gameUpdateParams.title;
        _tfText.text = _gameUpdateParams.message;
        _buttonUpdate.label = _gameUpdateParams.updateBtnText;
        _buttonUpdate.addEventListener(Event.TRIGGERED, onUpdateClick);
        _buttonClose?.visible = !_gameUpdateParams.forceUpdate;
        if (isMobile) SessionManager.gameUpdateShow();
    }

    public virtual void onUpdateClick(Event e)
    {
        Cc.logch(CHANNEL, "User click update game");
        sendAmplitude("update");
        if (!isMobile)
        {
            Cc.logch(CHANNEL, "Refreshing page");
            Repository.getInstance().reloadPage();
            return;
        }
        var page = ApplicationConfig.getInstance().gameUrl;
        Cc.logch(CHANNEL, "Open url: " + page);
        OpenURL.open(page);
        if (!_gameUpdateParams.forceUpdate) close();
    }

    public override void onCloseClick(Event? e)
    {
        sendAmplitude("close");
        close();
    }

    public override bool onEscapeButtonClicked()
    {
        if (!_gameUpdateParams.forceUpdate) onCloseClick(null);
        return true;
    }

    /// <param name="button">The one that the player has chosen.</param>
    public virtual void sendAmplitude(string button)
    {
        if (!isMobile) return;

        Trackers.AMPLITUDE.trackAmplitude("UpdateClick", new()
        {
            ["UpdateType"] = _gameUpdateParams.forceUpdate ? "force" : "soft",
            ["Button"] = button,
            ["CurrentGameVersion"] = VersionExtension.version,
            ["CurrentGameBundle"] = VersionExtension.bundleVersion,
            ["CurrentBuildVersion"] = VersionExtension.clientBuildVersion,
        });
    }
}
