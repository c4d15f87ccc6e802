/*
 * Compares runes and exits by squared distance and shows the place closest to the leading rune;
 * without runes it looks for a spawn cell with a pending one.
 */
using injection;
using pellatrove.game.camera;
using pellatrove.game.pathFinders;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Follows the rune that is nearest to an exit, or goes where the next one will enter.</summary>
public class ModeRune : CameraMode
{
    [Injected] protected FieldTable _table;
    [Injected] protected AbstractStonePathfinder _stoneFallController;
    [Injected] protected GeneratorContainer _stoneGenerator;

    public override CameraItem? getStartCamera() => findCamera();

    /// <summary>Whether the place is seen from there or not.</summary>
    public virtual CameraItem? getNearestCamera(int posX, int posY) => nearest(_camerasList, posX, posY);

    public override CameraItem? findCamera()
    {
        var runes = _table.selectStones(StoneSelector.RUNE, SelectType.ALL_FIELD);
        if (runes.Count == 0) return findEntrance() ?? _camerasList[0];

        // Min throws on an empty sequence of numbers, so a board without exits has to leave before
        // the search.
        if (_table.runeEscapeCells.Count == 0) return _camerasList[0];

        // A rune at (2, 3) with exits at (2, 7) and (5, 3) has 16 and 9, and so ranks with 9.
        var leader = runes.MinBy(rune =>
            _table.runeEscapeCells.Min(exit => distance(rune.posX, rune.posY, exit.posX, exit.posY)))!;
        return getNearestCamera(leader.posX, leader.posY);
    }

    CameraItem? findEntrance()
    {
        var entrances = _stoneFallController.getSpawnCells()
            .FindAll(cell => _stoneGenerator.checkRuneIsPending(cell.posX, cell.posY));
        // The order of the list only picks the entrance; the place returned may be another one
        // that lies closer to it.
        foreach (var camera in _camerasList)
            if (entrances.Find(cell => _cameraController.checkInsideCamera(cell.posX, cell.posY, camera.posX, camera.posY)) is { } seen)
                return getNearestCamera(seen.posX, seen.posY);
        return null;
    }
}
