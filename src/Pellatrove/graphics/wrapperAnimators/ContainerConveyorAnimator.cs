using injection;
using pellatrove.game;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.graphics.layers;

namespace pellatrove.graphics.wrapperAnimators;

/// <summary>Carries all that lies on a belt, cell by cell: it starts gently, and comes to rest before it goes on.</summary>
public class ContainerConveyorAnimator(Conveyor conveyor) : IWrapperAnimator
{
    /// <summary>Seconds for each pixel.</summary>
    public const double TIME = 0.007;

    [Injected] protected FieldWrapper _fieldWrapper;
    [Injected] protected GameField _field;
    [Injected] protected StoneLayer _stoneLayer;
    [Injected] protected CellsLayer _cellsLayer;

    protected readonly List<ConveyorAnimator> _animators = [];
    protected float _progress;

    [AfterInjection]
    public virtual void initialise()
    {
        Dictionary<GameCell, GameCell> cellsToSwap = [];
        foreach (var cell in conveyor.union)
        {
            var start = cell.stone!.conveurMove![0];
            cellsToSwap[_field.getCell(start.posX, start.posY)!] = cell;
            _animators.Add(new ConveyorAnimator(conveyor, cell, _stoneLayer, _cellsLayer, _fieldWrapper.conveyorLayers));
        }
        if (!conveyor.data.moveDrop) return;

        foreach (var layer in _fieldWrapper.conveyorLayers) layer.swapCells(cellsToSwap);
    }

    public virtual float progress
    {
        get => _progress;
        set
        {
            _progress = value;
            processAnimations();
        }
    }

    public virtual void processAnimations()
    {
        var made = (int)(_progress * conveyor.steps);
        var part = _progress * conveyor.steps - made;
        var eased = part < 0.5f ? 4 * part * part * part : 1 - 4 * (1 - part) * (1 - part) * (1 - part);
        foreach (var animator in _animators) animator.updateProgress((made + eased) / conveyor.steps);
    }

    /// <summary>In seconds. All stones of a belt go equally far.</summary>
    public virtual float getTime() => (float)(_animators[0].getDistance() * TIME);

    /// <summary>Everything is where it belongs.</summary>
    public virtual void complete()
    {
        _animators.ForEach(static animator => animator.onComplete());
        foreach (var cell in conveyor.union)
        {
            var start = cell.stone!.conveurMove![0];
            if (cell.mirror)
                _cellsLayer.getCell(cell.posX, cell.posY)?.copyMirror(_cellsLayer.getCell(start.posX, start.posY)?.getMirror());
        }
        conveyor.union.ForEach(_fieldWrapper.updateCell);
    }
}
