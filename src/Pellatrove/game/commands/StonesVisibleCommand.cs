using injection;
using pellatrove.game.data;
using pellatrove.graphics;
using pellatrove.graphics.layers;

namespace pellatrove.game.commands;

/// <summary>Hides the stones around a place and holds them while a bonus plays there, and shows them again.</summary>
public class StonesVisibleCommand : ICommand
{
    static readonly STONES_TO_TOGGLE_VISIBLE STONES = new();

    [Injected] protected GameField field;
    [Injected] protected IStoneLayer stoneLayer;
    [Injected] protected GameEvent @event;

    public virtual void execute()
    {
    }

    public virtual void show() => apply(true);

    public virtual void hide() => apply(false);

    /// <summary>The stone in the middle stays in sight.</summary>
    public virtual void apply(bool visible)
    {
        var place = (StonesVisibleCommandData)@event.data!;
        var area = Area.radial(place.posX, place.posY, place.radius, inRadius: 0);
        foreach (var stone in field.selectStones(STONES, SelectType.ACTIVE_FIELD, area))
        {
            stone.allowedMove = visible;
            if (stoneLayer.getStoneWrapper(stone) is { } view)
                view.visible = visible || (stone.posX == place.posX && stone.posY == place.posY);
        }
    }
}
