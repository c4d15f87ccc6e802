/*
 * Sorts the travelling stones of the whole field and follows the first one, or shows the first
 * place in the list when nothing travels.
 */
using pellatrove.game.camera;
using pellatrove.game.selector;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Follows the travelling stone that has the least left to do.</summary>
public class ModeMotion : CameraMode
{
    public override CameraItem? getStartCamera() => findCamera();

    public override CameraItem? findCamera()
    {
        var stones = _gameField.selectStones(new MOTION_STONE(), SelectType.ALL_FIELD);
        if (stones.Count == 0) return _camerasList[0];

        // The list is sorted in place, so its first stone is the sorter's lowest.
        ArrayUtils.sortArray(stones, new GameStoneByLevelSorter());
        return findNearestCamera(stones[0]);
    }
}
