using pellatrove.graphics.layers;
using quorlin.display;

namespace pellatrove.graphics;

/// <remarks>This part stacks the layers.</remarks>
public partial class FieldWrapper
{
    /// <summary>Everything that moves with the window.</summary>
    protected List<DisplayObject> _layerToMove = [];

    /// <summary>Everything that shows something of a cell, in the order in which a cell is refreshed.</summary>
    public List<BaseCellLayer> cellLayers { get; protected set; } = [];

    /// <summary>Everything that rides on conveyors with a stone and its coverings.</summary>
    public List<BaseCellLayer> conveyorLayers { get; protected set; } = [];

    public virtual void initLayers()
    {
        foreach (var layer in stack()) addChild(layer);
        _layerToMove = movingLayers();
        cellLayers = layersOfCells();
        conveyorLayers = ridingLayers();
    }

    /// <summary>From the lowest to the highest.</summary>
    protected virtual List<DisplayObject> stack() =>
    [
        _backLayer,
        _mask.layerBack,
        _cellsBack,
        _fieldBorder.layerBack,
        _platformsLayer,
        _conveyorLayer,
        _cells,
        _motionRoadLayer,
        _postersLayer,
        _columnLayer,
        _iceLayer,
        _puddleLayer,
        _inkLayer,
        _effects.cellEffects,
        _teleports.bottomLayer,
        _stones.mainLayer,
        _mask.layerFront,
        _dropArrowLayer,
        _motionLayer.bottom,
        _clipMask,
        _fieldBorder.layerFront,
        _teleports.topLayer,
        _swapblockLayer,
        _conveyorLayer.portals,
        _upPanelLayer,
        _climbOutLayer,
        _flare,
        _selectedLayer,
        _specialDropLayer.layerForBigViews,
        _specialDropLayer.layerForSmallViews,
        _stones.ghostLayer,
        _motionLayer.top,
        _stones.motionLayer,
        _stones.topLayer,
        _runeEscapeLayer,
        _platformGlowLayer,
        _fieldGlow,
        _friendHelp,
        _effects.stoneEffects,
        _effects.overStoneEffects,
        _effects.posterEffects,
        _hints,
        _scores.ribbons,
        _scores,
        _lollipopLayer,
        _stones.shuffleLayer,
        _conveyorWaveLayer,
    ];

    /// <summary>All but the background, the masks, the scores and the panel's layer, which stay where the board is.</summary>
    protected virtual List<DisplayObject> movingLayers() =>
        [.. stack().Except([_backLayer, _mask.layerBack, _mask.layerFront, _clipMask, _upPanelLayer, _scores.ribbons, _scores])];

    protected virtual List<BaseCellLayer> layersOfCells() =>
    [
        _specialDropLayer,
        _swapblockLayer,
        _cells,
        _dropArrowLayer,
        _postersLayer,
        _platformsLayer,
        _iceLayer,
        _inkLayer,
        _puddleLayer,
        _runeEscapeLayer,
        _climbOutLayer,
        _motionRoadLayer,
        _teleports.bottomLayer,
        _teleports.topLayer,
        _motionLayer.bottom,
        _motionLayer.top,
        _effects.cellEffects,
        _effects.stoneEffects,
        _stones.sandLayer,
        _stones.netLayer,
        _stones.inkElementLayer,
        _stones.amberLayer,
        _conveyorWaveLayer,
    ];

    protected virtual List<BaseCellLayer> ridingLayers() =>
    [
        _postersLayer.riding,
        _cells,
        _dropArrowLayer,
        _iceLayer,
        _inkLayer,
        _puddleLayer,
        _specialDropLayer,
        _effects.cellEffects,
        _effects.stoneEffects,
        _conveyorWaveLayer,
    ];

    /// <summary>
    /// Layers keep the drawing numbers that their children got when they were added; only on the ice, and among friends, may a
    /// child be put between others.
    /// </summary>
    public virtual void optimizeLayers()
    {
        turnOffSorting(this);
        turnOffSorting(_stones.mainLayer);
        _iceLayer.flashSortingEnabled = _friendHelp.flashSortingEnabled = true;
    }

    public virtual void turnOffSorting(DisplayObjectContainer container)
    {
        for (var i = 0; i < container.numChildren; i++)
            if (container.getChildAt(i) is DisplayObjectContainer child) child.flashSortingEnabled = false;
    }
}
