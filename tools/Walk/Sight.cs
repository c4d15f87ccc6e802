using pellatrove.domain;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using quorlin;
using quorlin.display;
using vantex.geom;

namespace Walk;

/// <summary>What can be seen at the moment, and pressed.</summary>
static class Sight
{
    static Repository Game => Repository.getInstance();

    /// <summary>The screen, or the dialog before it. Empty while the player has to wait.</summary>
    public static string Place
    {
        get
        {
            if (Quorlin.current == null || !Game.gameStarted || !Game.stateManager.isStateStarted() || Game.dialogManager.isWaitViewVisible)
                return "";
            if (Game.dialogManager.currentWindow() is { } dialog)
                return dialog is not { opened: true, closed: false } ? ""
                    : dialog.getName() == DialogList.GAME_START ? $"{DialogList.GAME_START} {Game.selectedLevel}"
                    : dialog.getName();
            return Game.stateManager.currentState switch
            {
                LevelState level => $"{level.stateName} {level.getLevel()}",
                MapState map => $"{map.stateName} {map.location.location}",
                var screen => screen!.stateName,
            };
        }
    }

    /// <summary>Everything that a press would reach, in the order in which it is drawn.</summary>
    public static IEnumerable<UIElement> Buttons => All(Quorlin.current!.root).OfType<UIElement>().Where(CanBePressed);

    /// <summary>The first of the names that can be found.</summary>
    public static UIElement? Find(params string[] names)
    {
        var buttons = Buttons.ToList();
        return names.Select(name => buttons.FindLast(button => NameOf(button).EndsWith(name, StringComparison.Ordinal)))
            .FirstOrDefault(static found => found != null);
    }

    /// <summary>Tells buttons of one name apart by what they lie in.</summary>
    public static string NameOf(DisplayObject thing) =>
        $"{thing.parent?.name}.{(string.IsNullOrEmpty(thing.name) ? thing.GetType().Name : thing.name)}";

    public static Point MiddleOf(DisplayObject thing)
    {
        var place = thing.getBounds(Quorlin.current!.stage);
        return new Point(place.x + place.width / 2, place.y + place.height / 2);
    }

    static bool CanBePressed(UIElement thing)
    {
        if (thing is not { useHandCursor: true, enabled: true })
            return false;
        var place = MiddleOf(thing);
        return Quorlin.current!.stage.findTouched((float)place.x, (float)place.y) == thing;
    }

    /// <summary>Everything that isn't hidden.</summary>
    public static IEnumerable<DisplayObject> All(DisplayObject thing)
    {
        if (!thing.visible)
            yield break;
        yield return thing;
        if (thing is not DisplayObjectContainer container)
            yield break;
        for (var i = 0; i < container.numChildren; i++)
        {
            foreach (var inner in All(container.getChildAt(i)!))
                yield return inner;
        }
    }
}
