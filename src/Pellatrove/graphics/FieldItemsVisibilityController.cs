using injection;
using pellatrove.game;
using pellatrove.graphics.layers;
using quorlin.display;

namespace pellatrove.graphics;

/// <summary>Hides what lies outside the window of a large board, and fades what is on its way in or out.</summary>
public class FieldItemsVisibilityController
{
    const int CELL = CellsLayer.CELL_SIZE;

    [Injected] protected GameField _field;

    /// <summary>Whether the present motion changes this side of the offset. Only when both are there, cells are looked at.</summary>
    public bool requireX = true, requireY = true;

    protected readonly List<IAlphaClipLayer> _clipAlphaLayers = [];
    protected readonly List<IVisibleClipLayer> _clipVisibleLayers = [];

    // Those that have anything to hide.
    protected readonly List<IAlphaClipLayer> _currentClipAlphaLayers = [];
    protected readonly List<IVisibleClipLayer> _currentClipVisibleLayers = [];

    protected bool _visibility = true;
    protected bool _isPassedX, _isPassedY;
    protected float _fieldX, _fieldY;

    /// <summary>All cells of which anything is seen; none before the first look.</summary>
    protected Area? _window;

    // Layers

    public virtual void addLayersFromList(IEnumerable<DisplayObject> layers)
    {
        foreach (var layer in layers)
        {
            if (layer is IAlphaClipLayer fading) addAlphaClipLayer(fading);
            if (layer is IVisibleClipLayer hiding) addVisibilityClipLayer(hiding);
        }
    }

    public virtual void addAlphaClipLayer(IAlphaClipLayer layer) => _clipAlphaLayers.Add(layer);

    public virtual void addVisibilityClipLayer(IVisibleClipLayer layer) => _clipVisibleLayers.Add(layer);

    // The window

    /// <summary>How far the board is shifted under the window, in its pixels.</summary>
    public virtual float fieldAnimationX
    {
        set
        {
            (_fieldX, _isPassedX) = (value, true);
            checkWhenComplete();
        }
    }

    /// <inheritdoc cref="fieldAnimationX"/>
    public virtual float fieldAnimationY
    {
        set
        {
            (_fieldY, _isPassedY) = (value, true);
            checkWhenComplete();
        }
    }

    /// <param name="value">False while the board moves.</param>
    public virtual void toogleVisibility(bool value)
    {
        if (value == _visibility) return;

        _visibility = value;
        checkNewCameraCoordinates();
    }

    /// <summary>Whether anything is seen of a cell.</summary>
    public virtual bool visiblePosition(int posX, int posY) => _window?.contains(posX, posY) ?? false;

    /// <summary>Looks at all cells, because something has moved on the board.</summary>
    public virtual void globalValidate() => validateCurrentArea(0, 0, _field.width, _field.height, onlyAlpha: false);

    void checkWhenComplete()
    {
        if ((_isPassedX || !requireX) && (_isPassedY || !requireY)) checkNewCameraCoordinates();
    }

    public virtual void checkNewCameraCoordinates()
    {
        _isPassedX = _isPassedY = false;
        var (former, window) = (_window, seenCells());
        _window = window;
        if (former == null)
        {
            globalValidate();
            return;
        }
        var isSame = (former.posX, former.posY, former.boundsX, former.boundsY)
            == (window.posX, window.posY, window.boundsX, window.boundsY);
        validateCurrentArea(
            Math.Min(former.posX, window.posX), Math.Min(former.posY, window.posY),
            Math.Max(former.boundsX, window.boundsX), Math.Max(former.boundsY, window.boundsY),
            onlyAlpha: isSame && !_visibility);
    }

    Area seenCells()
    {
        var (left, top) = (-_fieldX / CELL, -_fieldY / CELL);
        var size = _field.activeArea;
        return new Area(
            (int)MathF.Floor(left), (int)MathF.Floor(top),
            (int)MathF.Ceiling(left + size.width), (int)MathF.Ceiling(top + size.height));
    }

    // Cells

    /// <param name="onlyAlpha">The same cells are seen as before.</param>
    public virtual void validateCurrentArea(int areaX1, int areaY1, int areaX2, int areaY2, bool onlyAlpha)
    {
        updateCurrentLayers();
        var (left, right) = edges(_fieldX);
        var (top, bottom) = edges(_fieldY);
        for (var x = areaX1; x < areaX2; x++)
        {
            var column = x == areaX1 ? left : x + 1 == areaX2 ? right : 1;
            for (var y = areaY1; y < areaY2; y++)
            {
                var row = y == areaY1 ? top : y + 1 == areaY2 ? bottom : 1;
                show(x, y, Math.Min(column, row), onlyAlpha);
            }
        }
    }

    void show(int x, int y, float alpha, bool onlyAlpha)
    {
        var visible = visiblePosition(x, y);
        foreach (var layer in _currentClipAlphaLayers) layer.updateAlphaClipping(x, y, visible, alpha);
        if (onlyAlpha) return;
        foreach (var layer in _currentClipVisibleLayers) layer.updateVisibility(x, y, visible);
    }

    /// <summary>The alpha at the near and at the far side: the less is seen of a cell, the fainter it is.</summary>
    static (float near, float far) edges(float offset)
    {
        var near = 1 - (-offset % CELL) / CELL;
        var far = near == 1 ? 1 : 1 - near;
        return (near * near * near, far * far * far);
    }

    public virtual void updateCurrentLayers()
    {
        _currentClipAlphaLayers.Clear();
        _currentClipAlphaLayers.AddRange(_clipAlphaLayers.Where(static layer => layer.hasAnyClipAlphaItem()));
        _currentClipVisibleLayers.Clear();
        _currentClipVisibleLayers.AddRange(_clipVisibleLayers.Where(static layer => layer.hasAnyClipVisibleItem()));
    }
}
