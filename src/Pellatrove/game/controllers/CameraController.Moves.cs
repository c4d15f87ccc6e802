using pellatrove.game.camera;
using pellatrove.game.selector;
using pellatrove.graphics;

namespace pellatrove.game.controllers;

/// <remarks>This part decides, after each move, whether the window goes on.</remarks>
public partial class CameraController
{
    /// <summary>Where the window will go as soon as the blockers here are gone.</summary>
    protected CameraItem? _nextCamera;

    /// <summary>What was left of those blockers when they were last blown up.</summary>
    int _blockersLeft;

    public override bool permitExecute(int levelState) =>
        base.permitExecute(levelState) && levelState is GameField.LEVEL_STATUS_PLAY or GameField.LEVEL_STATUS_LOST;

    public override CycleEndMechanicResult? internalExecuteCycleEndMechanic()
    {
        _cycleEndController.cameraIsChanging();
        return processCheckCamera();
    }

    public virtual CycleEndMechanicResult? processCheckCamera()
    {
        _nextCamera ??= getMode().findCamera();
        if (_nextCamera == _currentCamera) _nextCamera = null;
        if (_nextCamera == null) return null;
        if (destroyAllBlockers() is { } explosion) return explosion;

        goTo(_nextCamera);
        _nextCamera = null;
        _cycleEndController.cameraWasChanged();
        return new CycleEndMechanicResult(CycleEndMechanicResult.CAMERA);
    }

    /// <summary>Passes over places at which nothing can be done. If that leads all the way round, stones decide that enter.</summary>
    void goTo(CameraItem target)
    {
        setCurrentCamera(target);
        while (getMode().getNextFeasibleCamera(_currentCamera) is { } next)
        {
            setCurrentCamera(next);
            if (next != target) continue;
            if (getMode().getCameraNearRespawns() is { } entrance) setCurrentCamera(entrance);
            return;
        }
    }

    /// <summary>Some places leave no blockers behind. None when there are none left, or none that can be destroyed.</summary>
    public virtual CycleEndMechanicResult? destroyAllBlockers()
    {
        if (!_currentCamera.destroyBlockers) return null;

        var blockers = _field.selectStones(StoneSelector.BLOCKERS_CAMERA, SelectType.ACTIVE_FIELD);
        var left = blockers.Sum(static stone => 1 + stone.getBlockersLevel());
        if (left == 0 || left == _blockersLeft)
        {
            _blockersLeft = 0;
            return null;
        }
        _ed.dispatchEvent(new GameEvent(GameEvent.HIDE_GLOW));
        blockers.ForEach(weaken);
        _blockersLeft = blockers.Sum(static stone => 1 + stone.getBlockersLevel());
        _flowerController.removeRandomFlowerColor(blockers, all: true);
        var combination = new Combination(blockers[0], horizontal: blockers[1..], fromBooster: true);
        return new CycleEndMechanicResult(CycleEndMechanicResult.EXPLOSION, new List<Combination> { combination });
    }

    static void weaken(GameStone stone)
    {
        stone.netLevel = Math.Min(stone.netLevel, 1);
        stone.amberLevel = Math.Min(stone.amberLevel, 1);
        stone.sandLevel = Math.Min(stone.sandLevel, 1);
        stone.inkElementLevel = Math.Min(stone.inkElementLevel, 1);
        stone.destroyBlockers = true;
        stone.setLevel(1);
    }
}
