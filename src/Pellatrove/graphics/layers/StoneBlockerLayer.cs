using pellatrove.game;
using pellatrove.graphics.gfx;
using pellatrove.matrix;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>All coverings of one kind: nets, sand, ink or amber over stones.</summary>
public class StoneBlockerLayer(string layerName) : BaseCellLayer(layerName)
{
    protected readonly Dictionary<GameStone, StoneBlockerGfx> _blockers = [];

    /// <summary>By the cells in which the stones stood when they were last looked for.</summary>
    protected Table<StoneBlockerGfx> _items = new(0, 0);

    public virtual void setup(int width, int height) => _items = new Table<StoneBlockerGfx>(width, height);

    public virtual void addBlocker(GameStone stone, StoneBlockerGfx content)
    {
        removeBlocker(stone);
        _blockers[stone] = content;
        _items.putItem(stone.posX, stone.posY, content);
        addChild(content);
    }

    /// <remarks>The stone may have moved since, and its cell may hold another one's covering.</remarks>
    public virtual void removeBlocker(GameStone stone)
    {
        if (!_blockers.Remove(stone, out var blocker)) return;

        removeChild(blocker, dispose: true);
        synkTable();
    }

    /// <summary>Finds all coverings in the cells where their stones now are.</summary>
    public virtual void synkTable()
    {
        _items.populate();
        foreach (var (stone, blocker) in _blockers) _items.putItem(stone.posX, stone.posY, blocker);
    }

    public override DisplayObject? getView(int posX, int posY) => _items.getItem(posX, posY);

    public override DisplayObject getClone(DisplayObject view) => ((StoneBlockerGfx)view).clone();

    public override bool getRevert() => false;
}
