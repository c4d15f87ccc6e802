using com.morvane.pellatrove.analytics;
using dorrel.console;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.social;
using pellatrove.sound;
using pellatrove.state;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using quorlin.events;
using quorlin.text;
using vantex.display;
using BusEvent = vantex.events.Event;

namespace pellatrove.windows;

/// <summary>Music, sounds, reminders, language, the screen, and help.</summary>
public partial class SettingsDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_NAME_BIG_MOBILE = "settingDialogBig_mob.json";
    public const string TRANSLATION_DOMAIN = "settingsDialog";

    /// <summary>A network that has its own support and its own player ids.</summary>
    const string OWN_SUPPORT = "YM";

    /// <summary>The screens from which leaving means to quit the game.</summary>
    static readonly string[] OUTERMOST = [GameState.MAIN_MENU, GameState.MAP_STATE, GameState.TUTORIAL_MAP];

    [Injected] protected SoundManager _soundManager;

    [Element("PopupCanvas.ButtonExit")] protected UIButton _buttonExit;
    [Element("PopupCanvas.ButtonSupport")] protected UISecurityButton? _buttonSupport;
    [Element("PopupCanvas.ButtonFbConnect")] protected UIFBConnectButton? _buttonFBConnect;
    [Element("PopupCanvas.PrivacyButton")] protected UISecurityButton? _tfPrivacyButton;
    [Element("PopupCanvas.PrivacyButton.up.tfText")] protected TextField? _tfPrivacyText;

    /// <summary>Where the help stands when there is no choice of languages.</summary>
    [Element("PopupCanvas.ContainerOptionButtons")] protected UIElement? _containerOptionButtons;

    // A set mark means that there is no music and no sound, but that there are reminders.
    [Element("PopupCanvas.Checkbox_music")] protected UICheckBox _checkboxMusic;
    [Element("PopupCanvas.Checkbox_sounds")] protected UICheckBox _checkboxSounds;
    [Element("PopupCanvas.CheckboxNotifications")] protected UICheckBox? _checkNotifications;
    [Element("PopupCanvas.tfNotifications")] protected TextField? _tfNotifications;

    // One of them is seen.
    [Element("PopupCanvas.ButtonFullscreenOn")] protected UISecurityButton? _buttonFullscreenOn;
    [Element("PopupCanvas.ButtonFullscreenOff")] protected UISecurityButton? _buttonFullscreenOff;
    [Element("PopupCanvas.tfScreenMode")] protected TextField? _tfScreenMode;

    [Element("PopupCanvas.tfFacebookID")] protected TextField _tfFacebookID;

    /// <summary>When the dialog opened, in milliseconds of the server's time.</summary>
    protected double _analitycsTime;

    public SettingsDialog() => useLayout(getTemplateMobileName());

    static bool isMobile => ApplicationConfig.getInstance().isMobile;

    static bool hasOwnSupport => SocialApi.getInstance() is { isLoginedIn: true, network: OWN_SUPPORT };

    public virtual string getTemplateMobileName() => TEMPLATE_NAME_BIG_MOBILE;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        initLanguages();
        _tfPrivacyButton?.addEventListener(Event.TRIGGERED, onPrivacyButton);
        _buttonExit.addEventListener(Event.TRIGGERED, onExitClick);
        initSupport();
        _checkboxMusic.addEventListener(Event.TRIGGERED, onMusicClick);
        _checkboxSounds.addEventListener(Event.TRIGGERED, onSoundsClick);
        _checkNotifications?.addEventListener(Event.TRIGGERED, onNotificationClick);
        _buttonFullscreenOn?.addEventListener(Event.TRIGGERED, onFullscreenClick);
        _buttonFullscreenOff?.addEventListener(Event.TRIGGERED, onFullscreenClick);
        if (_buttonFBConnect != null)
        {
            SocialApi.getInstance().addEventListener(SocialEvent.LOGIN_CHANGED, socialApi_LoginChangedHandler);
            _buttonFBConnect.setConnectDialogCloseCallback(updateFacebookTexts);
        }
        onLangChanged();
        _analitycsTime = _repository.timeUtil.serverTimeMs;
        report("Open");
    }

    public override void initialize()
    {
        _checkboxMusic.@checked = !_soundManager.musicEnable;
        _checkboxSounds.@checked = !_soundManager.soundEnable;
        _checkNotifications?.@checked = NotificationsManager.getInstance().enabled;
        if (hasOwnSupport) _buttonSupport?.visible = false;
    }

    public override void onLangChanged()
    {
        _tfTitleLang?.text = text("language");
        _tfNotifications?.text = text("notification");
        _tfPrivacyText?.text = text("privacy");
        _buttonExit.label = text("buttonExitLabel");
        updateFacebookTexts();
        updateFullScreenText();
    }

    /// <summary>For layouts with words beside the switches.</summary>
    protected void setLabels()
    {
        getTextField("PopupCanvas.tfTitle")?.text = text("title");
        getTextField("PopupCanvas.tfMusic")?.text = text("musicCheckText");
        getTextField("PopupCanvas.tfSounds")?.text = text("soundCheckText");
        _buttonSupport?.label = text("buttonSupportLabel");
    }

    // Switches

    public virtual void onMusicClick(Event @event)
    {
        report(_soundManager.musicEnable ? "MusicToOFF" : "MusicToON");
        _soundManager.musicEnable = !_soundManager.musicEnable;
        _checkboxMusic.@checked = !_soundManager.musicEnable;
    }

    public virtual void onSoundsClick(Event @event)
    {
        report(_soundManager.soundEnable ? "SoundToOFF" : "SoundToON");
        _soundManager.soundEnable = !_soundManager.soundEnable;
        _checkboxSounds.@checked = !_soundManager.soundEnable;
    }

    public virtual void onNotificationClick(Event @event) =>
        NotificationsManager.getInstance().enabled = _checkNotifications!.@checked;

    // The screen

    public override void onResize(BusEvent? e)
    {
        base.onResize(e);
        updateFullScreenText();
        swithFullscreenButton(!_repository.isFullScreen);
    }

    /// <param name="on">Whether a click fills the screen.</param>
    public virtual void swithFullscreenButton(bool on)
    {
        _buttonFullscreenOn?.visible = on;
        _buttonFullscreenOff?.visible = !on;
    }

    public virtual void updateFullScreenText() =>
        _tfScreenMode?.text = text(_repository.isFullScreen ? "fullscreenButtonExitText" : "fullscreenButtonText");

    public virtual void onFullscreenClick(Event @event)
    {
        var isFull = _repository.isFullScreen;
        report(isFull ? "SizeMin" : "SizeMax");
        var wanted = isFull ? StageDisplayState.NORMAL : StageDisplayState.FULL_SCREEN_INTERACTIVE;
        _repository.dispatchEvent(new BusEvent(wanted.ToString()));
        close();
    }

    // Who plays

    /// <summary>The support asks for it.</summary>
    public virtual void updateFacebookTexts()
    {
        var player = _repository.socialUser;
        var id = isMobile && player?.isActualUser() != true ? NativeAppHelper.getDeviceId() : player?.userId;
        _tfFacebookID.text = text(hasOwnSupport ? "gameId_YM" : "gameId") + id;
    }

    public virtual void socialApi_LoginChangedHandler(BusEvent @event)
    {
        Cc.debug("socialApi_LoginChangedHandler... isLogined = ", SocialApi.getInstance().isLoginedIn);
        updateFacebookTexts();
    }

    // Buttons

    public virtual void onPrivacyButton(Event @event)
    {
        report("Privacy policy");
        OpenURL.open(Constants.PRIVACY_POLICY_URL);
    }

    /// <summary>A level asks first whether it is to be given up.</summary>
    public virtual void onExitClick(Event @event)
    {
        Cc.debug("UIGameField: closed");
        report("Exit");
        close();
        _repository.dispatchEvent(new BusEvent(UIEvents.CLOSE_LEVEL));
        if (!OUTERMOST.Contains(_repository.currentStateName)) return;

        Cc.debug("Exit application");
        NativeAppHelper.shutdownApplication();
    }

    public virtual void onSupportClick(Event @event)
    {
        report("Help");
        CategoryInterface.helpButtonPressed();
        if (!isMobile) return;

        _dialogManager!.setWaitScreenVisible(true, withLoader: true, withBackground: false);
        _buttonSupport!.enabled = false;
        SupportUtil.sendLetter(onLogSent);
    }

    public virtual void onLogSent()
    {
        if (!_closed) _buttonSupport!.enabled = true;
        _dialogManager!.setWaitScreenVisible(false);
    }

    public override void dispose()
    {
        if (_destroyed) return;

        report("Close", (_repository.timeUtil.serverTimeMs - _analitycsTime) / 1000);
        SocialApi.getInstance().removeEventListener(SocialEvent.LOGIN_CHANGED, socialApi_LoginChangedHandler);
        base.dispose();
    }

    void initSupport()
    {
        if (_buttonSupport == null) return;

        _buttonSupport.addEventListener(Event.TRIGGERED, onSupportClick);
        if (_buttonLanguage == null && _containerOptionButtons is { } place) _buttonSupport.setPosition(place.x, _buttonSupport.y);
        if (_buttonFBConnect is { visible: false } hidden) _buttonSupport.setPosition((_buttonSupport.x + hidden.x) / 2, _buttonSupport.y);
        _buttonExit.visible = false;
        if (SupportUtil.hasAddress) return;

        _buttonSupport.visible = false;
        fillPlace(_buttonSupport);
    }

    /// <summary>What stands beside the help, or below it, has its place when there is none.</summary>
    protected virtual void fillPlace(UIButton help)
    {
        if (_buttonFBConnect is { visible: true } alone) alone.setPosition((alone.x + help.x) / 2, alone.y);
        else _tfFacebookID.y = (_tfFacebookID.y + help.y) / 2;
    }

    static void report(string what, double value = 1) => Analytics.trackDesign("Interface:Settings:" + what, value);

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
