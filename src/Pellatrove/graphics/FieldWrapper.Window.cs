using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game.camera;
using pellatrove.game.controllers;
using vantex.geom;

namespace pellatrove.graphics;

/// <remarks>This part moves the window over the board: from place to place, and before the first move over all of it.</remarks>
public partial class FieldWrapper
{
    /// <summary>Seconds from one place to the next.</summary>
    public const float CAMERA_MOVE_TIME = 1.5f;

    /// <summary>Seconds before the flight over the board.</summary>
    public const float PREVIEW_DELAY = 1;

    /// <summary>The speed of that flight, in pixels of the board.</summary>
    public const float PIXES_PER_SECOND = 400;

    [Injected] protected FlowerController _flowerController;

    TimelineLite? _flight;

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

    /// <summary>Changes between the board at rest and the board in motion, which the masks can't follow.</summary>
    public virtual void toogleVisibilityOfHelpersLayers(bool visible, bool skipFlowerCreate = false)
    {
        _mask.changeVisible(visible);
        _backLayer.visible = !visible;
        _stonesVisibilityController.toogleVisibility(visible);
        _fieldBorder.populate();
        if (visible && !skipFlowerCreate && _cameraController.hasAnyCamera()) updateClipArea(forceVisible: false);
    }

    public virtual void updateClipArea(bool forceVisible) => _flowerController.updateCrateFlowers(forceVisible);

    // From place to place

    public virtual void moveToCamera(Action callback)
    {
        toogleVisibilityOfHelpersLayers(false);
        updateClipArea(forceVisible: true);
        beginMotion();
        if (glowShowed) _fieldGlow.hideGlow();
        var target = getCoordsForCamera(_field.currentCamera);
        _ed.dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_START));
        TweenLite.to(this, CAMERA_MOVE_TIME,
            moveFieldToVars(target.x, target.y).ease(Cubic.easeInOut).onCompleteWParams(animationComplete, callback));
    }

    protected virtual void animationComplete(Action callback)
    {
        centerField();
        updateMask();
        endMotion();
        toogleVisibilityOfHelpersLayers(true);
        if (glowShowed) _fieldGlow.populate();
        callback();
        _ed.dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE));
    }

    public virtual TweenLiteVars moveFieldToVars(float x, float y) => new TweenLiteVars()
        .prop(nameof(fieldAnimationX), x).prop(nameof(fieldAnimationY), y)
        .onStartWParams(onMoveFieldNextStepStarring, new Point(x, y))
        .ease(Linear.easeNone);

    /// <summary>What is outside the window is looked for once a frame, when all that moves has moved.</summary>
    protected virtual void onMoveFieldNextStepStarring(Point target)
    {
        _stonesVisibilityController.requireX = target.x != fieldAnimationX;
        _stonesVisibilityController.requireY = target.y != fieldAnimationY;
    }

    // Over the whole board

    /// <summary>Whether the level begins with a flight over its board.</summary>
    public virtual bool needLevelPreview => _cameraController.needLevelPreview;

    /// <summary>Puts the window where that flight begins.</summary>
    public virtual void centerFieldOnLastCamera()
    {
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION));
        var start = getCoordsForCamera(_cameraController.getLastPreviewCamera() ?? _field.currentCamera);
        (fieldAnimationX, fieldAnimationY) = (start.x, start.y);
        toogleVisibilityOfHelpersLayers(false);
    }

    /// <summary>Then the level begins.</summary>
    public virtual void startLevelPreview()
    {
        beginMotion();
        _ed.dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_START));
        _flight = new TimelineLite();
        var places = wayOfPreview().ConvertAll(getCoordsForCamera);
        for (var i = 1; i < places.Count; i++)
        {
            var distance = Point.distance(places[i - 1], places[i]);
            if (distance > 1)
                _flight.append(TweenLite.to(this, distance / PIXES_PER_SECOND, moveFieldToVars(places[i].x, places[i].y)));
        }
        _flight.delay(PREVIEW_DELAY);
        _flight.onComplete(finishLevelPreview);
        _flight.play();
    }

    /// <summary>From the last place back to the first, and to where the level begins.</summary>
    List<CameraItem> wayOfPreview()
    {
        List<CameraItem> way = [.. _cameraController.getPreviewCamerasList()];
        way.Reverse();
        if (way.Count == 0 || way[^1] != _field.currentCamera) way.Add(_field.currentCamera);
        return way;
    }

    public virtual void finishLevelPreview()
    {
        _flight = null;
        updateMask();
        _ed.dispatchEvent(new GameEvent(GameEvent.CAMERA_MOVE_ANIMATION_COMPLETE));
        endMotion();
        toogleVisibilityOfHelpersLayers(true);
        _ed.dispatchEvent(new GameEvent(GameEvent.ACTIVATE_INTERACTION));
        _ed.dispatchEvent(new GameEvent(GameEvent.FALL_STONES_ON_START));
        _ed.dispatchEvent(new GameEvent(GameEvent.LEVEL_PREVIEW_FINISH));
    }

    void beginMotion()
    {
        _flare.stopTimer();
        _stones.startMoveField();
    }

    void endMotion()
    {
        _flare.startTimer();
        _stones.endMoveField();
    }
}
