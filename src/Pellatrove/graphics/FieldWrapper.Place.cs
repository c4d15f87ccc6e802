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
    }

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
