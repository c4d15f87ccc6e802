using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.sound;
using pellatrove.ui.constructor.elements;
using pellatrove.windows;
using quorlin.events;
using quorlin.text;
using vantex.display;
using BusEvent = vantex.events.Event;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>What the settings and the choice of languages have in common.</summary>
public abstract class MenuSettingTabBase : BaseMenuTab
{
    [Element("ButtonSupport")] protected UISecurityButton _buttonSupport;
    [Element("ButtonSupport.tfLabel")] protected TextField? _buttonSupportLabel;
    [Element("ButtonExit")] protected UIButton? _buttonExit;
    [Element("PrivacyButton")] protected UISecurityButton? _tfPrivacyButton;
    [Element("tfFacebookID")] protected TextField? _tfFacebookID;

    // A set mark means that there is no music and no sound.
    [Element("Checkbox_music")] protected UICheckBox _checkboxMusic;
    [Element("Checkbox_sounds")] protected UICheckBox _checkboxSounds;

    // One of them is seen.
    [Element("ButtonFullscreenOn")] protected UISecurityButton? _buttonFullscreenOn;
    [Element("ButtonFullscreenOff")] protected UISecurityButton? _buttonFullscreenOff;

    protected readonly SoundManager _soundManager = Repository.getInstance().soundManager;

    /// <summary>When the page opened, in milliseconds of the server's time.</summary>
    protected double _analitycsTime;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _checkboxMusic.@checked = !_soundManager.musicEnable;
        _checkboxSounds.@checked = !_soundManager.soundEnable;
        _tfPrivacyButton?.addEventListener(Event.TRIGGERED, onPrivacyButton);
        _checkboxMusic.addEventListener(Event.TRIGGERED, onMusicClick);
        _checkboxSounds.addEventListener(Event.TRIGGERED, onSoundsClick);
        _buttonSupport.addEventListener(Event.TRIGGERED, onSupportClick);
        _buttonSupport.visible = SupportUtil.hasAddress;
        _buttonExit?.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonFullscreenOn?.addEventListener(Event.TRIGGERED, onFullscreenClick);
        _buttonFullscreenOff?.addEventListener(Event.TRIGGERED, onFullscreenClick);
        onLangChanged();
        _analitycsTime = _repository.timeUtil.serverTimeMs;
        report("Open");
    }

    public override void onLangChanged()
    {
        getTextField("tfTitle")?.text = text("title");
        _tfPrivacyButton?.getTextField("up.tfText")?.text = text("privacy");
        _buttonExit?.getTextField("tfLabel")?.text = text("buttonExitLabel");
        _buttonSupportLabel?.text = text("buttonSupportLabel");
        updateFacebookTexts();
    }

    /// <summary>The support asks for it.</summary>
    public virtual void updateFacebookTexts()
    {
        var player = _repository.socialUser;
        var id = _repository.isMobile && player?.isActualUser() != true ? NativeAppHelper.getDeviceId() : player?.userId;
        _tfFacebookID?.text = text("gameId") + id;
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

    // The screen

    public override void onResize(BusEvent? e)
    {
        base.onResize(e);
        swithFullscreenButton(!_repository.isFullScreen);
    }

    /// <param name="on">Whether a click fills the screen.</param>
    public virtual void swithFullscreenButton(bool on)
    {
        _buttonFullscreenOn?.visible = on;
        _buttonFullscreenOff?.visible = !on;
    }

    public virtual void onFullscreenClick(Event @event)
    {
        var isFull = _repository.isFullScreen;
        report(isFull ? "SizeMin" : "SizeMax");
        var wanted = isFull ? StageDisplayState.NORMAL : StageDisplayState.FULL_SCREEN_INTERACTIVE;
        _repository.dispatchEvent(new BusEvent(wanted.ToString()));
        if (!isFull) _dialog.close();
    }

    // Buttons

    public virtual void onCloseClick(Event @event) => _dialog.close();

    public virtual void onPrivacyButton(Event @event)
    {
        report("Privacy policy");
        OpenURL.open(Constants.PRIVACY_POLICY_URL);
    }

    public virtual void onSupportClick(Event @event)
    {
        report("Help");
        CategoryInterface.helpButtonPressed();
        if (_repository.isMobile) SupportUtil.sendLetter();
    }

    public override void dispose()
    {
        if (_destroyed) return;

        report("Close", (_repository.timeUtil.serverTimeMs - _analitycsTime) / 1000);
        base.dispose();
    }

    protected static string text(string id) => T.domainText(SettingsDialog.TRANSLATION_DOMAIN, id);

    static void report(string what, double value = 1) => Analytics.trackDesign("Interface:Settings:" + what, value);
}
