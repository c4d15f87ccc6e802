using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.windows;
using pellatrove.windows.mapMenuDialog.tabs;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>Music, sounds, reminders, the language and help.</summary>
public class MenuSettingTab : MenuSettingTabBase
{
    public const string TEMPLATE_NAME_SOCIAL = "SettingsBlock_social.json";
    public const string TEMPLATE_NAME_MOB = "SettingsBlock_mob_portrait.json";
    public const string TEMPLATE_NAME_MOB_16x9 = "SettingsBlock_mob_landscape.json";

    [Element("ButtonLanguage")] protected UIButton? _buttonLanguage;
    [Element("ButtonLanguage.ContainerIcon")] protected DisplayObjectContainer? _containerLangIcon;
    [Element("ButtonLanguage.tfLabel")] protected TextField? _tfLang;
    [Element("tfNotifications")] protected TextField? _tfNotifications;
    [Element("CheckboxNotifications")] protected UICheckBox? _checkNotifications;
    [Element("ButtonFacebookConnect")] protected UIFBConnectButton? _buttonFBConnect;

    /// <summary>The names of the languages by their codes.</summary>
    protected readonly ValueMap _languagesList = Repository.getInstance().gameConfig.languagesList ?? [];

    public MenuSettingTab() => onResize(null);

    public override TemplateData? getTemplateSocialLandscape() => layout(TEMPLATE_NAME_SOCIAL);
    public override TemplateData? getTemplateMobileLandscape4x3() => layout(TEMPLATE_NAME_MOB);
    public override TemplateData? getTemplateMobileLandscape16x10() => layout(TEMPLATE_NAME_MOB_16x9);
    public override TemplateData? getTemplateMobilePortrait() => layout(TEMPLATE_NAME_MOB);

    public override void onUIInitialized()
    {
        _buttonLanguage?.addEventListener(Event.TRIGGERED, onLanguageClick);
        _checkNotifications?.addEventListener(Event.TRIGGERED, onNotificationClick);
        base.onUIInitialized();
    }

    public override void initialize(MapMenuTabParams? @params) =>
        _checkNotifications?.@checked = NotificationsManager.getInstance().enabled;

    /// <summary>The help and the social network stand beside each other. One alone is in the middle.</summary>
    public override void onPositionUpdated()
    {
        base.onPositionUpdated();
        if (_buttonFBConnect is not { } network || network.visible == SupportUtil.hasAddress) return;

        UIButton alone = network.visible ? network : _buttonSupport;
        alone.setPosition((network.x + _buttonSupport.x) / 2, alone.y);
    }

    public override void onLangChanged()
    {
        base.onLangChanged();
        _tfNotifications?.text = text("notification");
        updateLanguageButton(ApplicationConfig.getInstance().serverLang);
    }

    public virtual void onNotificationClick(Event @event) =>
        NotificationsManager.getInstance().enabled = _checkNotifications!.@checked;

    public virtual void onLanguageClick(Event @event) => _dialog.selectTab(QuenbyMapMenuDialog.LANG);

    public virtual void updateLanguageButton(string languageKey)
    {
        if (_buttonLanguage == null) return;

        _tfLang?.text = _languagesList.text(languageKey) ?? languageKey;
        if (_containerLangIcon != null) SettingsDialog.showFlag(_containerLangIcon, languageKey, _atlases!);
    }
}
