using dorrel.console;
using injection;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows;

/// <remarks>This part lets the player choose the language from a list.</remarks>
public partial class SettingsDialog
{
    const string DEFAULT_LANGUAGE = "en";

    /// <summary>How far the list can be pulled over its ends, as a part of its height.</summary>
    const float SPRING = 0.15f;

    /// <summary>Each notch of the wheel brings about one more language into sight.</summary>
    const float WHEEL_STEP = 16;

    /// <summary>Seconds in which the second of two quick clicks doesn't reach what has come under it.</summary>
    const float TURNING = 0.3f;

    [Element("PopupCanvas.ButtonLanguage")] protected UIButton? _buttonLanguage;
    [Element("PopupCanvas.ButtonLanguage.tfLang")] protected TextField? _tfLang;
    [Element("PopupCanvas.ButtonLanguage.ContainerIcon")] protected DisplayObjectContainer? _containerLangIcon;
    [Element("PopupCanvas.LanguageChoose")] protected DisplayObjectContainer? _languageChoosePopup;
    [Element("PopupCanvas.LanguageChoose.tfTitleLang")] protected TextField? _tfTitleLang;
    [Element("PopupCanvas.LanguageChoose.LangButtonClose")] protected UIButton? _langButtonClose;
    [Element("PopupCanvas.LanguageChoose.LanguagesContainer")] protected UIGridScrollController? _scrollController;

    protected readonly Dictionary<string, LanguageTile> _languageTileList = [];

    /// <summary>The names of the languages by their codes.</summary>
    protected ValueMap _languagesList = [];

    public virtual void initLanguagesTiles()
    {
        var list = _scrollController!;
        list.ignoreWheelToggleEnableEvents = true;
        list.hasClipRect = true;
        list.setWheelStep(WHEEL_STEP);
        list.setSpringDirections(0, 0, SPRING, SPRING);
        foreach (var (key, name) in _languagesList)
        {
            var tile = new LanguageTile();
            tile.setContent(key, TextForm.of(name), onLanguageSelect);
            _languageTileList[key] = tile;
            list.addItem(tile);
        }
        list.repositionItems();
        list.setPosition(0, 0, false);
    }

    public virtual void onOpenLanguagePopup(Event @event) => turn(toLanguages: true);

    public virtual void onCloseLanguagePopup(Event? @event) => turn(toLanguages: false);

    public virtual void onLanguageSelect(string languageKey)
    {
        updateLanguageButton(languageKey);
        onCloseLanguagePopup(null);
        ApiConnector.getInstance().call(Methods.makeUserSetLanguage(languageKey), onLanguageSetComplete);
    }

    /// <summary>The texts are loaded, and all that is seen takes them over.</summary>
    public virtual void onLanguageSetComplete(ValueMap data)
    {
        if (data.response() is { } response)
            ApplicationConfig.getInstance().serverLang = response.text("lang") ?? DEFAULT_LANGUAGE;
    }

    public virtual void updateLanguageButton(string languageKey)
    {
        foreach (var (key, tile) in _languageTileList) tile.checkIcon(key == languageKey);
        _tfLang!.text = _languagesList.text(languageKey) ?? languageKey;
        showFlag(_containerLangIcon!, languageKey, _atlases!);
    }

    /// <summary>Nothing stays seen when there is no flag.</summary>
    public static void showFlag(DisplayObjectContainer container, string languageKey, AtlasArray atlases)
    {
        container.removeChildren(dispose: true);
        var name = "LangIcon_" + languageKey;
        if (atlases.getTexture(name, true) is not { } flag)
        {
            Cc.error("I need language's flag => " + name);
            return;
        }
        container.addIcon(flag);
    }

    void turn(bool toLanguages)
    {
        _languageChoosePopup!.visible = toLanguages;
        touchable = false;
        Delayed.call0(TURNING, () => touchable = !_closed);
    }

    void initLanguages()
    {
        if (_languageChoosePopup == null) return;

        _languageChoosePopup.visible = false;
        _langButtonClose!.addEventListener(Event.TRIGGERED, onCloseLanguagePopup);
        _languagesList = _repository.gameConfig.languagesList ?? [];
        if (_buttonLanguage == null) return;

        initLanguagesTiles();
        updateLanguageButton(ApplicationConfig.getInstance().serverLang);
        _buttonLanguage.addEventListener(Event.TRIGGERED, onOpenLanguagePopup);
        _buttonExit.visible = false;
    }
}
