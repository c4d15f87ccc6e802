using injection;
using pellatrove.domain;
using pellatrove.loader;
using pellatrove.misc;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using quorlin.events;
using BusEvent = vantex.events.Event;

namespace pellatrove.ui.menu;

/// <summary>Shows one of the maker's other games after the other, and leads to it.</summary>
public class ButtonGamePromo : UIButton
{
    /// <summary>All menus go on where the last one was.</summary>
    protected static List<string>? _games;
    protected static int _currentIndex;

    [Element("up.ContainerPromoIcon")] protected DisplayObjectContainer _icon;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        if (_games == null)
        {
            _games = [.. (ApplicationConfig.getInstance().relativeGames ?? []).Where(isEnabled).Select(static game => game.Key)];
            _currentIndex = (int)(Random.Shared.NextDouble() * _games.Count);
        }
        visible = _games.Count > 0;
        if (visible) nextGame();
        addEventListener(Event.TRIGGERED, onClick);
        if (_games.Count > 1) Repository.getInstance().eventDispatcher.addEventListener(DialogEvent.CLOSE_DIALOG, onDialogEvent);
    }

    public virtual void nextGame()
    {
        _currentIndex = (_currentIndex + 1) % _games!.Count;
        changeGame();
    }

    public virtual void changeGame()
    {
        _icon.removeChildren(dispose: true);
        _icon.addChild(new ImageLoader($"{CoreLoader.PROMO_IMAGES_URL}{_games![_currentIndex]}/icon.png", 0, 0, onImageLoad));
    }

    public virtual void onImageLoad() => _icon.alignPivot("center", "center");

    public virtual void onClick(Event @event) => Repository.getInstance().dialogManager.createWindow(
        DialogList.GAME_CHANGE_DIALOG, new GameChangeWindowParams(_games![_currentIndex], null));

    public virtual void onDialogEvent(BusEvent @event)
    {
        if (Repository.getInstance().dialogManager.currentWindow() == null) nextGame();
    }

    public override void dispose()
    {
        Repository.getInstance().eventDispatcher.removeEventListener(DialogEvent.CLOSE_DIALOG, onDialogEvent);
        base.dispose();
    }

    static bool isEnabled(KeyValuePair<string, object?> game) => game.Value is ValueMap settings && ValueForm.toFlag(settings["enabled"]);
}
