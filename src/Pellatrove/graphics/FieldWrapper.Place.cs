using System;
using pellatrove.domain;
using pellatrove.game.camera;
using pellatrove.graphics.layers;
using vantex.errors;
using vantex.geom;

namespace pellatrove.graphics;

/// <remarks>This part places the board on the screen, and the window over the board.</remarks>
public partial class FieldWrapper
{
    const int CELL = CellsLayer.CELL_SIZE;

    public virtual bool hasVerticalScroll => false;
    public virtual bool hasHorisontalScroll => false;

    /// <summary>To which side of the screen the background keeps: "left", "center" or "right".</summary>
    public virtual string backHAlign => "center";

    /// <summary>"top", "center" or "bottom".</summary>
    public virtual string backVAlign => "center";

    /// <summary>How far the board is shifted under the window, in its pixels.</summary>
    public virtual float fieldAnimationX
    {
        get => _layerToMove[0].x;
        set => _layerToMove.ForEach(layer => layer.x = value);
    }

    /// <inheritdoc cref="fieldAnimationX"/>
    public virtual float fieldAnimationY
    {
        get => _layerToMove[0].y;
        set => _layerToMove.ForEach(layer => layer.y = value);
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
        var seen = _field.fieldTable.playableArea;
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

    /// <summary>Whether the level begins with a flight over its board.</summary>
    [NotBuiltYet]
    public virtual bool needLevelPreview => false;

    /// <summary>Puts the window where that flight begins.</summary>
    [NotBuiltYet]
    public virtual void centerFieldOnLastCamera() { }

    /// <summary>Ends with <see cref="GameEvent.ACTIVATE_INTERACTION"/> and <see cref="GameEvent.LEVEL_PREVIEW_FINISH"/>.</summary>
    [NotBuiltYet]
    public virtual void startLevelPreview() { }

    /// <summary>Shows again what is hidden while the board moves.</summary>
    [NotBuiltYet]
    public virtual void updateClipArea(bool forceVisible) { }

    public virtual Rectangle backBounds => _backLayer.getBounds(ApplicationLayers.getInstance());

    /// <summary>Puts the window where the board's camera stands.</summary>
    public virtual void centerField()
    {
        var (area, window) = (activeArea, getCoordsForCamera(_field.currentCamera));
        _shuffleRect = new Rectangle(
            area.posX * CELL - CELL / 2, area.posY * CELL - CELL / 2, area.width * CELL, area.height * CELL);
        (fieldAnimationX, fieldAnimationY) = (window.x, window.y);
    }

    /// <summary>The shift that brings the window to a place.</summary>
    public virtual Point getCoordsForCamera(CameraItem camera) =>
        new((activeArea.width / 2 - camera.posX) * CELL, (activeArea.height / 2 - camera.posY) * CELL);
}
