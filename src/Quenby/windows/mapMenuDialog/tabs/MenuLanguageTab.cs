using injection;
using pellatrove;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.data;
using pellatrove.windows;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>The languages, one of which the player chooses.</summary>
public class MenuLanguageTab : MenuSettingTabBase
{
    public const string TEMPLATE_NAME_MOB = "LanguageBlock_mob_portrait.json";
    public const string TEMPLATE_NAME_MOB_16x9 = "LanguageBlock_mob_landscape.json";

    const string DEFAULT_LANGUAGE = "en";
    const float SPRING = 0.15f;

    [Element("ContainerItems")] protected UIGridScrollController _scrollController;

    /// <summary>The names of the languages by their codes.</summary>
    protected readonly ValueMap _languagesList = Repository.getInstance().gameConfig.languagesList ?? [];

    protected readonly Dictionary<string, LanguageTile> _languageTileList = [];

    public MenuLanguageTab() => onResize(null);

    public override TemplateData? getTemplateSocialLandscape() => layout(TEMPLATE_NAME_MOB);
    public override TemplateData? getTemplateMobileLandscape16x10() => layout(TEMPLATE_NAME_MOB_16x9);

    public override void onUIInitialized()
    {
        _scrollController.ignoreWheelToggleEnableEvents = true;
        _scrollController.hasClipRect = true;
        _scrollController.setSpringDirections(0, 0, SPRING, SPRING);
        initLanguagesTiles();
        base.onUIInitialized();
    }

    public override void onLangChanged()
    {
        base.onLangChanged();
        getTextField("tfTitle_second")?.text = text("language");
    }

    public virtual void initLanguagesTiles()
    {
        var current = ApplicationConfig.getInstance().serverLang;
        foreach (var (key, name) in _languagesList)
        {
            var tile = new LanguageTile();
            tile.setContent(key, TextForm.of(name), onLanguageSelect);
            tile.checkIcon(key == current);
            _languageTileList[key] = tile;
            _scrollController.addItem(tile);
        }
        _scrollController.repositionItems();
        _scrollController.setPosition(0, 0, false);
    }

    public virtual void onLanguageSelect(string languageKey)
    {
        _dialog.selectTab(QuenbyMapMenuDialog.SETTINGS);
        ApiConnector.getInstance().call(Methods.makeUserSetLanguage(languageKey), onLanguageSetComplete);
    }

    /// <summary>The texts are loaded, and all that is seen takes them over.</summary>
    public virtual void onLanguageSetComplete(ValueMap data)
    {
        if (data.response() is { } response)
            ApplicationConfig.getInstance().serverLang = response.text("lang") ?? DEFAULT_LANGUAGE;
    }
}
