using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.graphics.layers;
using vantex.errors;
using vantex.geom;

namespace pellatrove.graphics;

/// <remarks>This part places the board on the screen.</remarks>
public partial class FieldWrapper
{
    const int CELL = CellsLayer.CELL_SIZE;

    [Injected] protected CameraController _cameraController;
    [Injected] protected FieldItemsVisibilityController _stonesVisibilityController;

    /// <summary>Whether the window moves over a board that is higher, or wider, than it.</summary>
    public virtual bool hasVerticalScroll => _cameraController.hasAnyCamera() && activeArea.height < _field.height;
    public virtual bool hasHorisontalScroll => _cameraController.hasAnyCamera() && activeArea.width < _field.width;

    /// <summary>To which side of the screen the background keeps: "left", "center" or "right".</summary>
    public virtual string backHAlign => "center";

    /// <summary>"top", "center" or "bottom".</summary>
    public virtual string backVAlign => "center";

    /// <summary>How far the board is shifted under the window, in its pixels.</summary>
    public virtual float fieldAnimationX
    {
        get => _layerToMove[0].x;
        set
        {
            foreach (var layer in _layerToMove) layer.x = value;
            _stonesVisibilityController.fieldAnimationX = value;
        }
    }

    /// <inheritdoc cref="fieldAnimationX"/>
    public virtual float fieldAnimationY
    {
        get => _layerToMove[0].y;
        set
        {
            foreach (var layer in _layerToMove) layer.y = value;
            _stonesVisibilityController.fieldAnimationY = value;
        }
    }

    /// <summary>Places the middle of what is seen of the board.</summary>
    public virtual void resize(float x, float y, float scale)
    {
        var screen = Repository.getInstance();
        scaleX = scaleY = scale;
        centerWrapper(x, y);
        resizeBack(screen.stageWidth, screen.stageHeight, scale);
        updateBackground();
        updateMask();

        // What flies to the panels leaves the board as large as it was there.
        var flights = ApplicationLayers.getInstance().accrualEffectsLayer;
        flights.scaleX = flights.scaleY = scale;
    }

    void updateBackground()
    {
        _clipMask.updateTexture(_backLayer);
        _backLayer.updateParticalBackgound();
    }

    public virtual void centerWrapper(float x, float y)
    {
        // The window's upper left corner is at the origin, the cells of a smaller board are where they are in it.
        var seen = _cameraController.hasAnyCamera()
            ? new Area(0, 0, activeArea.width, activeArea.height)
            : _field.fieldTable.playableArea;
        this.x = x - (seen.posX + seen.boundsX) * CELL * 0.5f * scaleX;
        this.y = y - (seen.posY + seen.boundsY) * CELL * 0.5f * scaleX;
    }

    /// <summary>Lets the background cover the whole screen, wherever the board lies.</summary>
    public virtual void resizeBack(int pWidth, int pHeight, float fieldScale)
    {
        var picture = _backLayer.texture;
        var scale = Math.Max(pWidth / picture.width, pHeight / picture.height) / fieldScale;
        _backLayer.scaleX = _backLayer.scaleY = scale;

        var overflowX = scale * picture.width - pWidth / fieldScale;
        var overflowY = scale * picture.height - pHeight / fieldScale;
        _backLayer.x = -x / fieldScale - overflowX * share(backHAlign, "left", "right", "Wrong bach HAlign");
        _backLayer.y = -y / fieldScale - overflowY * share(backVAlign, "top", "bottom", "Wrong bach VAlign");
    }

    /// <summary>Which part of what is too large lies beyond the near side.</summary>
    static float share(string align, string near, string far, string complaint) =>
        align == near ? 0 : align == "center" ? 0.5f : align == far ? 1 : throw new Error(complaint);

    public virtual Rectangle backBounds => _backLayer.getBounds(ApplicationLayers.getInstance());
}
