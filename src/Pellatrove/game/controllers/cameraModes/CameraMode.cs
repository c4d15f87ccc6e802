using injection;
using pellatrove.game.camera;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Decides where the window of a large board goes next.</summary>
public abstract class CameraMode
{
    [Injected] protected LevelCompleteController _completeController;
    [Injected] protected GameField _gameField;
    [Injected] protected CameraController _cameraController;

    protected List<CameraItem> _camerasList = [];
    protected CameraItem _currentCamera;

    /// <summary>None, or the present place, when the window stays.</summary>
    public virtual CameraItem? findCamera() => null;

    public virtual CameraItem? getStartCamera() => null;

    /// <summary>Of the places from which the stone is seen, the one with the stone nearest to its middle.</summary>
    public virtual CameraItem? findNearestCamera(GameStone stone) => nearest(
        _camerasList.FindAll(camera => _cameraController.checkInsideCamera(stone.posX, stone.posY, camera.posX, camera.posY)),
        stone.posX, stone.posY);

    public virtual void setCamerasList(List<CameraItem> list) => _camerasList = list;

    public virtual void setCurrentCamera(CameraItem camera) => _currentCamera = camera;

    /// <summary>Where to go on from a place at which there is nothing to do.</summary>
    public virtual CameraItem? getNextFeasibleCamera(CameraItem currentCamera) => null;

    /// <summary>Where to stay when there is nothing to do at any place.</summary>
    public virtual CameraItem? getCameraNearRespawns() => null;

    public virtual int getIndex(CameraItem camera) => _camerasList.IndexOf(camera);

    /// <summary>Of several equally near ones, the first.</summary>
    protected static CameraItem? nearest(List<CameraItem> cameras, int posX, int posY)
    {
        CameraItem? found = null;
        foreach (var camera in cameras)
            if (found == null || distance(camera.posX, camera.posY, posX, posY) < distance(found.posX, found.posY, posX, posY))
                found = camera;
        return found;
    }

    /// <summary>Squared.</summary>
    protected static long distance(int fromX, int fromY, int toX, int toY) =>
        (long)(toX - fromX) * (toX - fromX) + (long)(toY - fromY) * (toY - fromY);
}
