/*
 * Pairs climbing stones with the cells of active climb ends, follows the stone of the closest
 * pair, and falls back first to a start cell's stone, then to the first place in the list.
 */
using injection;
using pellatrove.game.camera;
using pellatrove.game.selector;
using pellatrove.game.stonesComponents;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Follows the climbing stone that is nearest to an end, or goes where the next one will start.</summary>
public class ModeClimb : CameraMode
{
    [Injected] protected FieldTable _table;
    [Injected] protected ClimbController _climbController;

    public override CameraItem? getStartCamera() => findCamera();

    public override CameraItem? findCamera()
    {
        var cells = _climbController.cells.Values.Where(static cell => cell.getClimb() is { active: true })
            .ToLookup(static cell => cell.getClimb()!.type);
        var pairs = from stone in _table.selectStones(StoneSelector.CLIMB_STONE, SelectType.ALL_FIELD)
                    from end in cells[ClimbData.TYPE_END]
                    select (stone, way: distance(stone.posX, stone.posY, end.posX, end.posY));
        // Without a stone or an active end there are no pairs, and the default pair holds a null
        // stone, which leads on to the start cell.
        var next = pairs.OrderBy(static pair => pair.way).FirstOrDefault().stone
            ?? cells[ClimbData.TYPE_START].FirstOrDefault()?.getStone();
        return next == null ? _camerasList[0] : findNearestCamera(next);
    }
}
