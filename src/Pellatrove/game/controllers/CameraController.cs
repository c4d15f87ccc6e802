using injection;
using pellatrove.game.camera;

namespace pellatrove.game.controllers;

/// <summary>Moves the window over a board that is larger than it.</summary>
[NotBuiltYet]
public class CameraController : MechanicToCome
{
    [Injected] protected GameField _gameField;

    /// <summary>Whether a cell lies in the window when that stands at a place.</summary>
    public virtual bool checkInsideCamera(int posX, int posY, int cameraPosX, int cameraPosY) =>
        createCameraArea(cameraPosX, cameraPosY).contains(posX, posY);

    /// <summary>The window around a place, of which a window of even size shows one cell more to the left, and above.</summary>
    public virtual Area createCameraArea(int posX, int posY)
    {
        var window = _gameField.activeArea;
        var left = posX - window.width / 2;
        var top = posY - window.height / 2;
        return new Area(left, top, left + window.width, top + window.height);
    }

    /// <summary>The places of the window; none on a board that is no larger than it.</summary>
    public virtual int camerasCount => 0;

    public virtual bool hasAnyCamera() => camerasCount > 0;

    public virtual CameraItem? getCamera(int index) => null;

    public virtual void initialize()
    {
    }

    public virtual void selectStartCamera()
    {
    }
}
