using injection;
using pellatrove.game;
using pellatrove.graphics.events;
using quorlin.display;
using vantex.events;

namespace pellatrove.graphics.layers;

/// <summary>Marks one cell: that of the stone which the player has chosen, or the one that a booster would hit.</summary>
public class SelectedLayer : BaseLayer
{
    public const int DEFAULT_SELECTION = 1;
    public const int BOOSTER_SELECTION = 2;

    /// <summary>The marker of each kind of selection.</summary>
    public static readonly Dictionary<int, string> EFECTS = new()
    {
        [DEFAULT_SELECTION] = StoneAssets.STONE_SELECTED_GRAPHICS,
        [BOOSTER_SELECTION] = StoneAssets.BOOSTER_SELECTED_GRAPHICS,
    };

    [Injected] protected CellsLayer _grid;
    [Injected] protected GameField _field;
    [Injected] protected StoneLayer _stoneLayer;

    protected EffectAnimation? _selecter;

    public SelectedLayer() : base(LayersSortOrder.LAYER_FIELD_SELECTED)
    {
        touchable = false;
        createSelecter(DEFAULT_SELECTION);
    }

    /// <summary>Takes another marker, which is hidden at first.</summary>
    public virtual void createSelecter(int type)
    {
        destroySelecter();
        _selecter = EffectsPool.getFromPool(EFECTS[type], loop: true);
        _selecter.visible = false;
        addChild(_selecter);
    }

    public virtual void hideSelection()
    {
        if (_selecter != null) _selecter.visible = false;
    }

    public virtual void updatePosition(GameCell cell)
    {
        if (_selecter == null) return;

        var point = _grid.getPoint2(cell);
        if (!_selecter.visible || _selecter.x != point.x || _selecter.y != point.y) _selecter.play();
        (_selecter.x, _selecter.y, _selecter.visible) = (point.x, point.y, true);
    }

    /// <summary>The marker goes wherever the pointer goes, also while the mouse button is up.</summary>
    public virtual void startFollow()
    {
        _stoneLayer.addEventListener(InteractiveStoneMouseEvent.OVER, onMoveOverStone);
        _stoneLayer.addEventListener(InteractiveStoneMouseEvent.OUT, onMoveOutStone);
    }

    public virtual void stopFollow()
    {
        _stoneLayer.removeEventListener(InteractiveStoneMouseEvent.OVER, onMoveOverStone);
        _stoneLayer.removeEventListener(InteractiveStoneMouseEvent.OUT, onMoveOutStone);
    }

    public virtual void onMoveOutStone(Event @event) => hideSelection();

    /// <summary>There is nothing to aim at in a hole of the board.</summary>
    public virtual void onMoveOverStone(Event @event)
    {
        var cell = ((InteractiveStoneMouseEvent)@event).cell;
        if (cell.isNull) hideSelection();
        else updatePosition(cell);
    }

    public virtual void destroySelecter()
    {
        _selecter?.clean();
        _selecter = null;
    }

    public override void dispose()
    {
        if (mDisposed) return;

        destroySelecter();
        stopFollow();
        base.dispose();
    }
}
