using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;
using quorlin.display;

namespace pellatrove.graphics.layers;

/// <summary>Fences at the sides of cells.</summary>
public class SwapblockLayer : BaseCellLayer, IAlphaClipLayer, ISwapblocksView
{
    [Injected] protected SwapblockController _swapblockController;
    [Injected] protected CellsLayer _cellsLayer;
    [Injected] protected FieldItemsVisibilityController _visibilityController;
    [Injected] protected SoundManager _soundManager;

    protected readonly Dictionary<SwapblockData, SwapblockView> _swapViews = [];

    public SwapblockLayer() : base(LayersSortOrder.LAYER_FIELD_SWAPBLOCK) => touchable = false;

    [AfterInjection]
    public virtual void initialise()
    {
        foreach (var block in _swapblockController.getSwapblocks())
        {
            var view = new SwapblockView(block);
            (view.x, view.y) = CellsLayer.center(view.cell.posX, view.cell.posY);
            addChild(view);
            _swapViews[block.data] = view;
        }
    }

    public virtual SwapblockView getSwapblockView(SwapblockData data) => _swapViews[data];

    // Moves

    public virtual void move(List<Swapblock> swapblocks, Action onComplete)
    {
        var showing = new Showing(this, "the move of fences", () =>
        {
            updateCells();
            _visibilityController.globalValidate();
            onComplete();
        });
        hideMovedCorners([.. swapblocks.Select(block => getSwapblockView(block.data).cell)]);
        foreach (var block in swapblocks)
        {
            var animator = new SwapblockAnimator(block, this, _cellsLayer);
            var seconds = animator.getTime();
            showing.play(seconds, ended => TweenLite.to(animator, seconds,
                new TweenLiteVars().prop(nameof(animator.progress), 1).ease(Sine.easeInOut).onComplete(ended)));
        }
        _soundManager.playSound(Sounds.FENCE_MOVE);
        showing.begun();
    }

    /// <summary>Fences, or the cells that they stand on, have moved. Their pictures already are where they belong.</summary>
    public virtual void updateCells()
    {
        foreach (var view in _swapViews.Values) view.cell = view.getSwapblock().currentCell;
    }

    /// <summary>Something is about to leave these cells.</summary>
    public virtual void hideMovedCorners(HashSet<GameCell> movedCells)
    {
    }

    // The fences of a cell

    /// <summary>A cell may have several: see <see cref="getListView"/>.</summary>
    public override DisplayObject? getView(int posX, int posY) => null;

    public override Dictionary<DisplayObject, bool>? getListView(GameCell cell)
    {
        Dictionary<DisplayObject, bool>? views = null;
        foreach (var view in _swapViews.Values)
            if (view.cell == cell) (views ??= [])[view] = true;
        return views;
    }

    public override bool getRevert() => false;

    public virtual void updateAlphaClipping(int posX, int posY, bool visible, float alpha)
    {
        foreach (var view in _swapViews.Values) clip(view, view.cell, posX, posY, visible, alpha);
    }

    public virtual bool hasAnyClipAlphaItem() => _swapViews.Count > 0;

    /// <summary>Hides or fades a picture if that is its cell.</summary>
    protected static void clip(DisplayObject view, GameCell cell, int posX, int posY, bool visible, float alpha)
    {
        if (cell.posX != posX || cell.posY != posY) return;

        view.visible = visible;
        if (visible) view.alpha = alpha;
    }
}
