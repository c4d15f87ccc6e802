/*
 * Measures progress towards the next place by comparing running counters with copies taken
 * earlier. makeRequirementsCopy takes the copies for the place after a given one, so it has to run
 * whenever the window moves on; getStartCamera, findCamera and getNextFeasibleCamera each do this
 * for the place they return. findCamera then wakes the counters of the next place and tests them,
 * while getNextFeasibleCamera asks whether the present place still has anything to offer. The
 * copies live in the requirements of the places themselves, and both questions read them through
 * countersOf and progress.
 */
using injection;
using pellatrove.game.camera;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.selector.cells;

namespace pellatrove.game.controllers.cameraModes;

/// <summary>Goes to a place when what this place requires has been done since the window came to the one before it.</summary>
public class ModeTriger : CameraMode
{
    [Injected] protected BossFightController _bossFightController;
    [Injected] protected BossAIController _bossAIController;
    [Injected] protected LevelCounter _counter;

    public override CameraItem getStartCamera()
    {
        var first = _camerasList[0];
        _gameField.setCamera(first);
        makeRequirementsCopy(first, enclosedCircle: false);
        return first;
    }

    /// <summary>
    /// A present place that isn't in the list has index -1, so the first place then counts as the
    /// next.
    /// </summary>
    public virtual bool hasNextCamera() => getIndex(_currentCamera) + 1 < _camerasList.Count;

    /// <summary>Begins to count for the place after this one.</summary>
    /// <param name="enclosedCircle">The first place follows the last.</param>
    public virtual void makeRequirementsCopy(CameraItem camera, bool enclosedCircle)
    {
        var next = getIndex(camera) + 1;
        if (next < _camerasList.Count) copyRequirementsIntoCamera(_camerasList[next]);
        else if (enclosedCircle) copyRequirementsIntoCamera(_camerasList[0]);
    }

    public virtual void copyRequirementsIntoCamera(CameraItem target)
    {
        // Each requirement starts from fresh copies, so only what is counted after this call is
        // progress.
        foreach (var required in target.requirements)
        {
            required.resetCounters();
            required.addCounter(new CameraRequirmentCounter { counter = _counter.copy(), baseCounter = _counter });
            // Outside a fight with a scoreboard for the opponent, the level's counter is the only
            // one.
            if (_bossAIController is not { isBossLevel: true, bossCounter: { } opponents }) continue;

            var isOpponents = _bossAIController.isBossCounter(required.requirement);
            // A goal of either side gets a second counter on the opponent's scoreboard, but it
            // starts active only if the goal is the opponent's and it is his turn.
            if (isOpponents || _bossAIController.isUserCounter(required.requirement))
                required.addCounter(new CameraRequirmentCounter
                {
                    active = isOpponents && !_gameField.player, counter = opponents.copy(), baseCounter = opponents, boss = true,
                });
        }
    }

    public virtual bool isCameraHasFeasibililyCondition(CameraItem camera) =>
        camera.requirements.Exists(static required => required.checkFeasibility);

    public override CameraItem? findCamera()
    {
        if (!hasNextCamera()) return _currentCamera;

        var next = _camerasList[getIndex(_currentCamera) + 1];
        // A place that requires nothing is entered at once.
        if (next.requirements.Count > 0)
        {
            // isReached reads the active flags, so they have to be brought up to date first.
            activateCounters(next);
            if (!isReached(next)) return needsAll(next) ? null : _currentCamera;
        }
        makeRequirementsCopy(next, enclosedCircle: false);
        return next;
    }

    bool isReached(CameraItem next)
    {
        var stones = stonesInWindow();
        // With two of three counters met, a place that needs all stays closed and any other opens.
        // Without counters, All holds and Any doesn't.
        return needsAll(next) ? countersOf(next).All(isMet) : countersOf(next).Any(isMet);

        // The active flag matters only for requirements marked as activeRequirement; the others
        // are judged by their progress alone.
        bool isMet((CameraRequirement required, CameraRequirmentCounter counter) item) =>
            (item.counter.active || !item.required.activeRequirement) && isDone(item.required, progress(item.counter), stones);
    }

    /// <summary>Done is also what can't be done in this window.</summary>
    bool isDone(CameraRequirement required, LevelCounter done, List<GameStone> stones) =>
        _completeController.checkRequirementComplete(required.requirement, done, forModeTrigger: true)
        || required.checkFeasibility && !isWanted(required, done, stones, doCheckForComplete: true);

    bool isWanted(CameraRequirement required, LevelCounter done, List<GameStone> stones, bool doCheckForComplete) =>
        stones.Exists(stone => _completeController.isStoneGoalForCamera(required.requirement, stone, done, doCheckForComplete));

    /// <summary>Some goals count only from the moment at which a boss sets them, or in one side's turns.</summary>
    void activateCounters(CameraItem next)
    {
        foreach (var (required, counter) in countersOf(next))
        {
            if (!required.activeRequirement) continue;

            // On the level's counter the new copy leaves out all that was counted before the goal
            // became active.
            if (!counter.active && _bossFightController.isBossLevel
                && _bossFightController.isRequirementActive(required.requirement))
                (counter.active, counter.counter) = (true, _counter.copy());
            // The flag is set anew at each call and can go off again; this line leaves the copy
            // alone, so progress from earlier turns isn't lost by it.
            if (_bossAIController.isBossLevel) counter.active = isOnTurn(required.requirement, counter);
        }
    }

    /// <summary>
    /// For a goal that both sides have, the level's counter is active in the player's turn and the
    /// opponent's in his, never both at once.
    /// </summary>
    bool isOnTurn(LevelRequirement goal, CameraRequirmentCounter counter) => _gameField.player
        ? !counter.boss && _bossAIController.isUserCounter(goal)
        : counter.boss && _bossAIController.isBossCounter(goal);

    /// <summary>Passes over a place that shows nothing of what had to be feasible there.</summary>
    public override CameraItem? getNextFeasibleCamera(CameraItem currentCamera)
    {
        if (!isCameraHasFeasibililyCondition(currentCamera) || !isFutile(currentCamera)) return null;

        // The remainder closes the circle: of three places, the one at index 2 is followed by (2 +
        // 1) % 3 = 0.
        var following = _camerasList[(getIndex(currentCamera) + 1) % _camerasList.Count];
        // If the following place is the last, counting begins for the first one again.
        makeRequirementsCopy(following, enclosedCircle: true);
        return following;
    }

    /// <summary>Where all is required, the first thing that can't be done decides; else nothing may be left to do.</summary>
    bool isFutile(CameraItem camera)
    {
        var stones = stonesInWindow();
        foreach (var (required, counter) in countersOf(camera))
        {
            var isWaiting = required.activeRequirement && !counter.active;
            // Where all is required, a goal that still waits to become active keeps the window
            // here, unless an earlier one in the list has already decided.
            if (isWaiting && needsAll(camera)) return false;
            if (isWaiting || !required.checkFeasibility) continue;
            // Say one goal finds a stone and another finds none: a place that needs all is futile
            // because of the second, any other is kept by the first.
            if (isWanted(required, progress(counter), stones, doCheckForComplete: false) != needsAll(camera))
                return needsAll(camera);
        }
        return !needsAll(camera);
    }

    /// <summary>The place at which the most stones enter; of several, the last in the list.</summary>
    public override CameraItem? getCameraNearRespawns() => _camerasList.AsEnumerable().Reverse()
        .DistinctBy(static camera => (camera.posX, camera.posY))
        .MaxBy(camera => _gameField.selectCells(
            CellSelector.DROP_ARROWS, SelectType.ALL_FIELD, _cameraController.createCameraArea(camera.posX, camera.posY)).Count);

    static bool needsAll(CameraItem camera) => camera.triggerMode == CameraItem.TRIGGER_MODE_AND;

    /// <summary>
    /// Both counters have to be set, as copyRequirementsIntoCamera does.
    /// </summary>
    static LevelCounter progress(CameraRequirmentCounter counter) => counter.baseCounter!.difference(counter.counter!);

    static IEnumerable<(CameraRequirement required, CameraRequirmentCounter counter)> countersOf(CameraItem camera) =>
        from required in camera.requirements from counter in required.counters ?? [] select (required, counter);

    /// <summary>
    /// The answer depends on where the active field is now, so it is selected anew for each
    /// decision.
    /// </summary>
    List<GameStone> stonesInWindow() => _gameField.selectStones(StoneSelector.ALL_WITH_EMPTY, SelectType.ACTIVE_FIELD);
}
