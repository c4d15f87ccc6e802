using pellatrove.game.requirements;
using pellatrove.game.selector;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.misc.sort;
using vantex.geom;

namespace pellatrove.game.controllers;

/// <summary>Where the boosters come. Every draw is part of what makes a level repeat.</summary>
public partial class StartBoostersController
{
    /// <summary>The stones that the boosters take, with the names of these.</summary>
    Dictionary<GameStone, string> chooseTargets()
    {
        var center = getCenterPoint();
        var stones = _fieldTable.selectStones(_stonesForDrop, SelectType.ACTIVE_FIELD);
        ArrayUtils.sortArray(stones, new GameStoneCenterDistanceSorter(center));

        var targets = new Dictionary<GameStone, string>();
        foreach (var name in SELECT_QUEUE)
        {
            if (!_selectedBoosters.ContainsKey(name) || boostersData!.getData(name) is not { } data) continue;
            if (name == EXPLODE_SQUARE) selectSquare(data, data.count, targets);
            else if (stones.Count > 0) selectBonusStones(data, stones, targets, center);
        }
        return targets;
    }

    public virtual Point getCenterPoint()
    {
        var board = _fieldTable.getAreaRect();
        return new Point(board.x + MathF.Floor(board.width / 2), board.y + MathF.Floor(board.height / 2));
    }

    /// <summary>Chooses one stone, in the middle of the board unless the level says where.</summary>
    /// <param name="stones">Those that can be chosen, the middle first. The next booster takes none beside this one.</param>
    public virtual void selectBonusStones(
        StartBoosterData data, List<GameStone> stones, Dictionary<GameStone, string> targets, Point center)
    {
        var candidates = data.spawnArea.Count > 0 ? drawPlaces(data, 1) : nearest(stones, center);
        if (candidates.Count == 0) return;

        var chosen = candidates[_random.nextInt(candidates.Count)];
        targets[chosen] = data.type!;
        stones.Remove(chosen);
        foreach (var near in getNearStones(chosen, [])) stones.Remove(near);
    }

    /// <summary>The stones at the least distance that have a neighbour of their kind; of several, the last is not looked at.</summary>
    List<GameStone> nearest(List<GameStone> stones, Point center)
    {
        var least = distance(stones[0]);
        var found = new List<GameStone>();
        for (var i = 0; i < stones.Count; i++)
        {
            if (found.Count > 0 && i + 1 < stones.Count && distance(stones[i + 1]) > least) break;
            if (getNearStones(stones[i], []).Count > 0) found.Add(stones[i]);
        }
        return found;

        float distance(GameStone stone) => Point.distance(center, new Point(stone.posX, stone.posY));
    }

    /// <summary>The neighbours that a booster could take, too.</summary>
    public virtual List<GameStone> getNearStones(GameStone gameStone, List<GameStone> nearStones)
    {
        nearStones.Clear();
        foreach (var direction in Direction.DIRECTIONS)
        {
            var cell = _field.getCellNear(gameStone.posX, gameStone.posY, direction, SelectType.ACTIVE_FIELD);
            if (cell != null && _stonesForDrop.check(cell)) nearStones.Add(cell.getStone()!);
        }
        return nearStones;
    }

    /// <summary>Chooses what a square bonus would blast.</summary>
    public virtual void selectSquare(StartBoosterData data, int count, Dictionary<GameStone, string> targets)
    {
        var chosen = data.spawnArea.Count > 0
            ? drawPlaces(data, count)
            : _fieldTable.prioritySelector(getCatsAttackSelectors(), StoneSelector.NO_RUNES, count,
                targets.Keys.ToDictionary(static stone => stone, static _ => true));
        foreach (var stone in chosen) targets[stone] = data.type!;
    }

    /// <summary>Draws some of the places that the level names.</summary>
    List<GameStone> drawPlaces(StartBoosterData data, int count)
    {
        var places = data.spawnArea.ToList();
        var stones = new List<GameStone>();
        for (; count > 0 && places.Count > 0; count--)
        {
            var index = _random.nextInt(places.Count);
            if (_field.getStone(places[index].x, places[index].y) is { } stone) stones.Add(stone);
            places.RemoveAt(index);
        }
        return stones;
    }

    /// <summary>The targets, the most important first.</summary>
    public virtual List<IStoneSelector> getCatsAttackSelectors()
    {
        var goals = _levelCompleteController;
        var selectors = new List<IStoneSelector> { StoneSelector.FLOWER_STONES };
        if (goals.hasRequirment(RequirementTypes.STONE, StoneType.MOTION.name)) selectors.Add(new MOTION_BLOCKERS(_field));
        if (needKeyDestroy()) selectors.Add(StoneSelector.KEY_STONES);
        selectors.AddRange(
        [
            .. BonusProcessor.LAYERS_AND_BLOCKERS_BEFORE_GOAL_ITEMS,
            new GEM_COLLECT(goals, _bossAIController),
            StoneSelector.SAND,
            StoneSelector.DESTRUCTABLE_INK,
            StoneSelector.INK_ELEMENT_STONES,
            StoneSelector.WATER,
            StoneSelector.NET,
            StoneSelector.AMBER,
            StoneSelector.DOUBLE_PLATE,
            StoneSelector.PLATE,
            StoneSelector.OTHER_BLOCKERS,
            StoneSelector.SWIRL_STONE,
            StoneSelector.MILK,
            new TARGET_UNDER_RUNE(_field, _random.nextDouble()),
            StoneSelector.INKWELL,
            StoneSelector.CHEST,
            StoneSelector.CLIMB_STONE,
            new GHOST(1),
        ]);
        if (goals.hasRequirment(RequirementTypes.CELL_COLOR)) selectors.Add(new COLORS_FOR_SQUARE(_field.player, null));
        if (!goals.hasRequirment(RequirementTypes.BONUS_BONUS)) selectors.Add(StoneSelector.BONUS_NO_SWIPE);
        selectors.Add(StoneSelector.MOVABLE_NO_RUNES);
        return selectors;
    }

    /// <summary>Whether only a key opens something in the window.</summary>
    public virtual bool needKeyDestroy() =>
        _field.selectStones(StoneSelector.NEED_KEY_DESTROY, SelectType.ACTIVE_FIELD).Count > 0;
}
