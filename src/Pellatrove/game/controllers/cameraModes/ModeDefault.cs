using pellatrove.game.camera;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Goes on along the list until there is something in the window that the goals want.</summary>
public class ModeDefault : CameraMode
{
    public override CameraItem? getStartCamera() => _camerasList[0];

    public virtual bool anyTargetVisible() => _completeController.anyTargetVisible();

    public override CameraItem findCamera()
    {
        var camera = _currentCamera;
        while (getIndex(camera) + 1 < _camerasList.Count && !anyTargetVisible())
        {
            camera = _camerasList[getIndex(camera) + 1];
            _gameField.setCamera(camera);
            _gameField.resetCheckers();
        }
        if (camera != _currentCamera) _gameField.setCamera(_currentCamera);
        return camera;
    }
}
