using injection;
using pellatrove.game;
using pellatrove.game.controllers;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Lets sparks stream along the edge of the board.</summary>
public class FieldGlow() : BaseLayer(LayersSortOrder.LAYER_FIELD_GLOW)
{
    [Injected] protected CellsLayer _cells;
    [Injected] protected FieldTable _table;
    [Injected] protected MotionController _motion;

    /// <summary>None while nothing glows.</summary>
    protected ParticleSystems? _systems;

    public virtual void populate()
    {
        if (_systems != null || ParticleSystems.create(this) is not { } systems) return;

        _systems = systems;
        _motion.updateAreaPosition();
        var area = _table.activeArea;
        for (var y = area.posY; y < area.boundsY; y++)
            for (var x = area.posX; x < area.boundsX; x++)
                if (isShown(x, y)) outline(systems, _table.getCell(x, y)!);
        systems.start();
    }

    public virtual void hideGlow()
    {
        _systems?.destroy();
        _systems = null;
    }

    public override void dispose()
    {
        if (mDisposed) return;

        hideGlow();
        base.dispose();
    }

    /// <summary>Portals are no edge, and climbing stones have an open way.</summary>
    void outline(ParticleSystems systems, GameCell cell)
    {
        var (posX, posY, fall) = (cell.posX, cell.posY, cell.fallDirection);
        var isPortal = _motion.isAreaPosition(posX, posY);
        var isExit = cell.getClimb()?.visible == true;
        systems.outline(posX, posY, (x, y) => isShown(x, y) || isPortal && _motion.isAreaPosition(x, y)
            || isExit && (x, y) == (posX - fall.x, posY - fall.y));
    }

    /// <summary>Cells between the arrows of a spawner belong to the board, though nothing is seen of them.</summary>
    bool isShown(int x, int y) =>
        _table.activeArea.contains(x, y) && _cells.getCell(x, y) is { } view
        && (view.visible || CellDropArrowType.isSpecialDropArrowsSurrounded(_table.getCell(x, y)?.dropData));
}
