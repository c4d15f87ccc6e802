/*
 * Plays the going and coming of ghosts on the stone layer. vanish animates the ghosts that can be
 * seen, then removes the wrappers of all of them before it calls back, while appear makes missing
 * wrappers and starts their animation without reporting an end.
 */
using injection;
using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.graphics.layers;

namespace pellatrove.graphics;

/// <summary>Lets ghosts go and come through portals.</summary>
public class GhostsView : IGhostsView
{
    /// <summary>How long a ghost takes to vanish, in seconds.</summary>
    const float VANISHING = 0.7f;

    [Injected] protected GameField _field;
    [Injected] protected StoneLayer _stones;

    public virtual void vanish(IReadOnlyList<GameStone> ghosts, Action onVanished)
    {
        var showing = new Showing(this, "The way of a ghost into its portal", () =>
        {
            foreach (var ghost in ghosts) _stones.removeWrapper(ghost, destroyWrapper: true);
            onVanished();
        });
        // A ghost outside the active area, or without a GhostGfx, gets no animation, but its
        // wrapper is still removed with the others.
        foreach (var ghost in ghosts)
            if (_field.activeArea.contains(ghost.posX, ghost.posY) && pictureOf(ghost) is { } picture)
                showing.play(VANISHING, ended => picture.animateDisappearing(ghost, _ => ended()));
        showing.begun();
    }

    public virtual void appear(IReadOnlyList<GameStone> ghosts)
    {
        foreach (var ghost in ghosts)
        {
            _stones.findOrCreate(ghost);
            pictureOf(ghost)?.animateAppearing();
        }
    }

    GhostGfx? pictureOf(GameStone ghost) => _stones.getStoneWrapper(ghost)?.view as GhostGfx;
}
