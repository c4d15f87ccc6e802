using pellatrove.game.camera;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Follows climbing stones.</summary>
[NotBuiltYet]
public class ModeClimb : CameraMode
{
    public override CameraItem? getStartCamera() => findCamera();

    public override CameraItem? findCamera() => _camerasList[0];
}
