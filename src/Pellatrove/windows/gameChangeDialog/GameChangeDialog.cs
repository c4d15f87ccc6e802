using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.answers;
using pellatrove.loader;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using quorlin.text;

namespace pellatrove.windows.gameChangeDialog;

/// <summary>Shows the player one or two other games of ours.</summary>
public class GameChangeDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_SINGLE = "PopupTryNewGame_single.json";
    public const string TEMPLATE = "PopupTryNewGame.json";
    public const string TRANSLATION_DOMAIN = "gameChangeDialog";

    /// <summary>How often each game was shown since this one was started; none before the first.</summary>
    public static Dictionary<string, int>? showTimesDict;

    /// <summary>The player wants to see no more of them.</summary>
    public static bool dontShowAgain;

    [Element("PopupCanvas.ButtonInstallMain")] protected UISecurityButton _buttonPlayMain;
    [Element("PopupCanvas.ButtonInstallSecond")] protected UISecurityButton? _buttonPlaySecond;
    [Element("PopupCanvas.PromoRibbon")] protected DisplayObject _promoRibbon;
    [Element("PopupCanvas.PromoRibbon.tfOffer")] protected TextField _promoRibbonLabel;
    [Element("PopupCanvas.ContainerBigPromo")] protected DisplayObjectContainer _containerBigPromo;
    [Element("PopupCanvas.ContainerSmallPromo")] protected DisplayObjectContainer? _containerSmallPromo;
    [Element("PopupCanvas.CheckboxHide")] protected UICheckBox _checkboxHide;
    [Element("PopupCanvas.tfHide")] protected TextField _checkboxHideLabel;

    protected Action? _callback;

    /// <summary>The player came for this game.</summary>
    protected string? _gameFromParams;

    protected ValueMap _gamePropertiesMain;

    /// <summary>None when there is only one game.</summary>
    protected ValueMap? _gamePropertiesSecond;

    public override void initialize()
    {
        (_gameFromParams, _callback) = _params is GameChangeWindowParams request ? (request.game, request.callback) : default;
        var games = findGames();
        if (games.Count == 0)
        {
            close();
            _callback?.Invoke();
            return;
        }
        if (games.Count > 1) ArrayUtils.quicksortFunc(games, 0, games.Count - 1, sortAppsFunc);
        (_gamePropertiesMain, _gamePropertiesSecond) = (games[0], games.ElementAtOrDefault(1));
        useLayout(_gamePropertiesSecond == null ? TEMPLATE_SINGLE : TEMPLATE);
    }

    /// <summary>First comes what the player came for, then what is promoted, what he doesn't have, and what he hasn't seen.</summary>
    public virtual int sortAppsFunc(ValueMap pa, ValueMap pb)
    {
        if (pa == pb) return 0;
        if (pa.text("name") == _gameFromParams) return -1;
        if (pb.text("name") == _gameFromParams) return 1;

        var (isInstalledA, isInstalledB) = (pa.flag("installed"), pb.flag("installed"));
        var (isPriorityA, isPriorityB) = (pa.flag("priority"), pb.flag("priority"));
        if (isPriorityA && !isPriorityB && (!isInstalledA || isInstalledB)) return -1;
        if (isPriorityB && !isPriorityA && (!isInstalledB || isInstalledA)) return 1;
        if (isInstalledA != isInstalledB) return isInstalledA ? 1 : -1;

        var (shownA, shownB) = (showTimesDict![pa.text("name")!], showTimesDict[pb.text("name")!]);
        return shownA != shownB ? shownA.CompareTo(shownB) : Random.Shared.NextDouble() > 0.5 ? 1 : -1;
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "GameChangeDialog";
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "txtTitle");
        _checkboxHide.@checked = dontShowAgain;
        _checkboxHideLabel.text = T.domainText("common", "dont_show_again");
        _checkboxHide.visible = _checkboxHideLabel.visible = _gameFromParams == null;
        _promoRibbon.visible = _gamePropertiesMain.flag("priority");
        _promoRibbonLabel.text = T.domainText("common", "new");
        show(_gamePropertiesMain, _buttonPlayMain, onPlayMainClick, _containerBigPromo, "/big_promo.jpg");
        if (_gamePropertiesSecond != null)
            show(_gamePropertiesSecond, _buttonPlaySecond!, onPlaySecondClick, _containerSmallPromo!, "/small_promo.jpg");
    }

    public virtual void onPlayMainClick(Event @event) => clickGame(_gamePropertiesMain);
    public virtual void onPlaySecondClick(Event @event) => clickGame(_gamePropertiesSecond!);

    public virtual void clickGame(ValueMap gameParams)
    {
        if (_closed) return;

        CategoryInterface.buttonClickDialog("btnPlayNow");
        OpenURL.open(gameParams.flag("installed") ? gameParams.text("urlScheme") + "://" : gameParams.text("storeUrl"));
        AmplitudeEventsSender.getInstance().gameChangeEvent(gameParams.text("name")!);
        onCloseClick(null);
    }

    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        if (_gameFromParams == null)
        {
            showTimesDict![_gamePropertiesMain.text("name")!] = 1;
            dontShowAgain = _checkboxHide.@checked;
        }
        close();
        _callback?.Invoke();
    }

    static List<ValueMap> findGames()
    {
        showTimesDict ??= [];
        List<ValueMap> games = [];
        foreach (var (name, value) in ApplicationConfig.getInstance().relativeGames ?? [])
        {
            if (value is not ValueMap game || !game.flag("enabled")) continue;

            games.Add(new ValueMap
            {
                ["name"] = name,
                ["priority"] = game["priority"],
                ["urlScheme"] = game["urlScheme"],
                ["storeUrl"] = Uri.UnescapeDataString(game.text("storeUrl") ?? ""),
                ["installed"] = OpenURL.isAppInstalled(game.text("urlScheme") ?? ""),
            });
            showTimesDict.TryAdd(name, 0);
        }
        return games;
    }

    void show(ValueMap game, UIButton button, Action<Event> onClick, DisplayObjectContainer place, string picture)
    {
        button.label = T.domainText(TRANSLATION_DOMAIN, game.flag("installed") || !_repository.isMobile ? "btnPlayNow" : "btnDownload");
        button.addEventListener(Event.TRIGGERED, onClick);
        place.addChild(new ImageLoader(CoreLoader.PROMO_IMAGES_URL + game.text("name") + picture));
    }
}
