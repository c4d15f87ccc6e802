/*
 * Builds the explosion of one chest. chestDropExplosion goes through the held items that have a
 * drop, gets the targets of each from getStonesForDrop and what lands there from getSpawnStone,
 * and lets put exchange the two on the board. Paint is the exception: it only travels with the
 * explosion, and its target stays where it is. The lists of candidates belong to the caller and
 * shrink with each item, so a later item chooses from what is left. The field and the generator
 * must be set before.
 */
using pellatrove.game.data;
using pellatrove.game.selector;
using pellatrove.game.stonesComponents;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.misc.sort;

namespace pellatrove.game.controllers;

/// <remarks>This part chooses the stones on which a chest throws what it holds.</remarks>
public partial class ChestController
{
    /// <summary>The longest fall that is looked at, in cells.</summary>
    public const int ITERATION_MAX = 20;

    /// <summary>
    /// Working memory of sortByGravity, which refills it on each call: the length of the fall for
    /// each stone, read by the sorter.
    /// </summary>
    protected readonly Dictionary<GameStone, int> _priorityStones = [];

    /// <summary>Lets stones of the board become what a chest holds, each below the chest's explosion.</summary>
    /// <param name="regular">Plain stones that may be hit; loses those that are.</param>
    /// <param name="bonus">The same with a bonus, for when plain ones run out.</param>
    public virtual Explosion chestDropExplosion(
        GameStone chestStone, List<GameStone> regular, List<GameStone> bonus, List<GameStone> forGhost)
    {
        var explosion = new Explosion(chestStone, ExplosionEffect.CHEST) { process = true };
        var chest = chestStone.chestData!;
        // Items without an entry in the drop are left out here, which is why the lookup in the
        // loop can't miss. The explosion data below counts by this shorter list.
        var held = chest.items.FindAll(item => chest.drop?.ContainsKey(item) == true);
        // Holds the stones that were hit and those that landed. Paint chooses its targets from the
        // board itself, where it can meet a stone that an earlier item has just put there.
        var used = new HashSet<GameStone>();
        for (var i = 0; i < held.Count; i++)
        {
            var (item, drop) = (held[i], chest.drop![held[i]]);
            var targets = getStonesForDrop(item, drop, regular, bonus, forGhost, used);
            for (var at = 0; at < targets.Count; at++)
            {
                var target = targets[at];
                if (used.Contains(target)) continue;

                // A colour lands as a duplicate that carries only its name, and is therefore not
                // put on the board. The mark is a string too, but names no colour and takes the
                // other way.
                var landed = CellColor.getColor(item.data as string) != null
                    ? new GameStone(StoneType.RANDOM, target.posX, target.posY) { duplicate = true, spawnCellColor = (string)item.data! }
                    : getSpawnStone(at == 0, drop, target, item.data, item);
                // Only a rune can end up without a stone. That ends the throws of this item, while
                // the next items still get theirs.
                if (landed == null) break;

                if (!landed.duplicate)
                {
                    put(landed, target, chest.flowerRandom);
                    used.Add(landed);
                }
                used.Add(target);
                explosion.addExplosion(
                    target, ExplosionEffect.INVISIBLE, ExplosionEffect.CHEST, landed, new ChestExplostionData(i, held.Count));
            }
        }
        return explosion;
    }

    void put(GameStone stone, GameStone target, bool flowerRandom)
    {
        if (stone.stoneType == StoneType.GHOST) _ed.dispatchEvent(new GameEvent(GameEvent.CHEST_SPAWNING_GHOST));
        stone.spawn = true;
        _generator!.increaseAvailableCounters(stone);
        _field!.manualStoneInsert(target.posX, target.posY, stone);
        _field.updateMechanics(stone, flowerRandom);

        // It has left the board without exploding: nothing counts it.
        target.stoneType = StoneType.RANDOM;
        target.effect = StoneEffect.NONE;
        target.setLevel(1);
        target.markExplode();
    }

    /// <summary>The stone that lands: the one that the chest holds, or one like it.</summary>
    public virtual GameStone? getSpawnStone(
        bool isFirst, GameStone chestStone, GameStone randomStone, object? key, ChestDataItem item)
    {
        // The first target gets the very stone that the chest holds. Further ones need stones of
        // their own, from the generator or, if it has none, from getDropStone.
        if (chestStone.getStoneType().rune)
            return isFirst ? chestStone : _generator!.getRune(firstRune: false, chest: true) ?? getDropStone(item, chestStone.posX, chestStone.posY);

        var stone = new GameStone(kindOf(isFirst, chestStone, randomStone, key), randomStone.posX, randomStone.posY, chestStone.effect)
        {
            mark = chestStone.mark,
        };
        // A level of 0 becomes 1, while a level of 3 stays 3.
        stone.setLevel(System.Math.Max(chestStone.level, 1));
        return stone;
    }

    /// <summary>Effects and marks come onto the stones that are there.</summary>
    StoneType kindOf(bool isFirst, GameStone chestStone, GameStone target, object? key)
    {
        // The order of the cases counts. A mark on an EMPTY target fits neither of the guarded
        // cases and gets a generated stone, as does an item of another sort from its second target
        // on.
        switch (key)
        {
            case StoneType:
                return chestStone.getStoneType();
            case StoneEffect effect:
                return StoneEffect.isFlowers(effect) ? StoneType.FLOWER : target.getStoneType();
            case "mark" when target.getStoneType() != StoneType.EMPTY:
                return target.getStoneType();
            case not "mark" when isFirst && chestStone.getStoneType() != StoneType.EMPTY:
                return chestStone.getStoneType();
            default:
                return _field!.generateShuffleStone(target.posX, target.posY).getStoneType();
        }
    }

    // Targets

    public virtual List<GameStone> getStonesForDrop(ChestDataItem item, GameStone dropStone, List<GameStone> regular,
        List<GameStone> bonus, List<GameStone> forGhost, HashSet<GameStone> usedStonesDict)
    {
        var (taken, count) = (new List<GameStone>(), item.count);
        if (item.data == StoneType.GHOST)
        {
            ArrayUtils.shuffleArray(forGhost, _random);
            ArrayUtils.fillList(forGhost, taken, count);
        }
        else
        {
            var stones = selectAvailableStones(regular, dropStone);
            var bonuses = selectAvailableStones(bonus, dropStone);
            // From here on the count may be smaller than the item asked for, as preferred lowers
            // it for paint.
            if (preferred(item, dropStone, stones, bonuses, ref count) is { } first)
            {
                // Stones that are already used go behind the others, since chestDropExplosion
                // would skip them and the throw would be lost.
                ArrayUtils.sortFunc(first, (a, b) => usedStonesDict.Contains(a) ? 1 : usedStonesDict.Contains(b) ? -1 : 0);
                ArrayUtils.fillList(first, taken, count);
                // The preferred stones are still in these lists too, and without this the filling
                // up below could take them a second time.
                removeStonesFromLists(taken, stones, bonuses, forGhost);
            }
            // Fills up what is missing: with a count of 5 and 2 preferred stones, 3 plain ones are
            // asked for, and if only 1 is there, 2 with a bonus.
            ArrayUtils.fillList(stones, taken, count - taken.Count);
            ArrayUtils.fillList(bonuses, taken, count - taken.Count);
        }
        // The choice was made from filtered copies, so the caller's own lists have to lose the
        // taken stones separately.
        removeStonesFromLists(taken, regular, bonus, forGhost);
        return taken;
    }

    /// <summary>The stones that suit an item best; none when all are alike.</summary>
    List<GameStone>? preferred(
        ChestDataItem item, GameStone dropStone, List<GameStone> stones, List<GameStone> bonuses, ref int count)
    {
        switch (item.data)
        {
            case StoneType kind when kind.rune || kind == StoneType.RUNE_ANY:
                return runeStonesSelector([.. stones, .. bonuses]);
            case StoneType:
                return typeStonesSelector(dropStone, [.. stones, .. bonuses]);
            case StoneEffect effect when effect == StoneEffect.CLIMB:
                sortByGravity(stones);
                // The sort works in place, so plain stones that fill up later also come in the
                // order of their fall.
                return [.. stones.Take(count)];
            case StoneEffect:
                return effectStonesSelector(dropStone, stones);
            case string name when CellColor.getColor(name) is { } colour:
                var cells = cellColorSelector(colour);
                // Keeps paint from falling back on other stones: if 5 are asked for and 3 cells
                // suit, the count becomes 3 and nothing is left to fill up.
                count = System.Math.Min(count, cells.Count);
                return cells;
            default:
                return null;
        }
    }

    /// <summary>In a random order. Water and inkwells can't land on a mirror.</summary>
    public virtual List<GameStone> selectAvailableStones(List<GameStone> stones, GameStone dropStone)
    {
        // FindAll makes a new list, so neither the shuffle nor later removals touch the one passed
        // in.
        var found = stones.FindAll(stone => availableCell(stone, dropStone));
        ArrayUtils.shuffleArray(found, _random);
        return found;
    }

    /// <summary>
    /// The controller is asked only about cells with a mirror; any other position will do, even one
    /// without a cell.
    /// </summary>
    public virtual bool availableCell(GameStone stone, GameStone dropStone) =>
        _field!.getCell(stone.posX, stone.posY) is not { mirror: true } || !_mirrorController.notAvailadleStayOnMirror(dropStone);

    /// <summary>
    /// Selects from the active field instead of the candidate lists, so it can return stones that
    /// those lists no longer hold.
    /// </summary>
    public virtual List<GameStone> cellColorSelector(CellColor cellColor)
    {
        var condition = new MOVABLE_NO_RUNES_NO_COLORS_OR_ENEMY(cellColor == CellColor.LIGHT, cellColor);
        var stones = _field!.selectStones(condition, SelectType.ACTIVE_FIELD);
        ArrayUtils.shuffleArray(stones, _random);
        return stones;
    }

    /// <summary>
    /// May come back empty, when all stones are of the dropped kind already; getStonesForDrop then
    /// fills up from the unfiltered lists.
    /// </summary>
    public virtual List<GameStone> typeStonesSelector(GameStone dropStone, List<GameStone> stones) =>
        stones.FindAll(stone => stone.getStoneType() != dropStone.getStoneType());

    /// <summary>A stone of the colour that was seen in the chest comes first.</summary>
    public virtual List<GameStone> effectStonesSelector(GameStone dropStone, List<GameStone> stones)
    {
        if (stones.Find(stone => stone.getStoneType() == dropStone.getStoneType()) is not { } alike) return [.. stones];

        // The list passed in loses the stone as well, which is harmless for getStonesForDrop, as
        // it passes its own copy.
        stones.Remove(alike);
        return [alike, .. stones];
    }

    /// <summary>Runes begin their way at the top.</summary>
    public virtual List<GameStone> runeStonesSelector(List<GameStone> stones) =>
        stones.FindAll(stone => CellDropArrowType.hasDropArrow(_field!.getCell(stone.posX, stone.posY)!.dropData));

    public virtual void removeStonesFromLists(
        List<GameStone> input, List<GameStone> stones, List<GameStone> bonus, List<GameStone> forGhost)
    {
        foreach (var stone in input)
        {
            // A stone found in the first list is not looked for in the others, so forGhost may
            // keep one that is taken. The used set in chestDropExplosion then stops a second hit.
            if (stones.Remove(stone)) continue;
            bonus.Remove(stone);
            forGhost.Remove(stone);
        }
    }

    /// <summary>Stones that have less to fall come first.</summary>
    public virtual void sortByGravity(List<GameStone> stones)
    {
        _priorityStones.Clear();
        foreach (var stone in stones) _priorityStones[stone] = selectByGravity(_field!.getCell(stone.posX, stone.posY)!);
        ArrayUtils.sortArray(stones, new GameStoneGravitySorter(_priorityStones, _random));
    }

    /// <summary>The cells ahead in the direction of the fall.</summary>
    public virtual int selectByGravity(GameCell cell)
    {
        // Each step follows the direction of the cell it has reached, so the way may bend. A cell
        // with nothing ahead gives 0, one with three cells ahead gives 3. The limit also ends a
        // way that runs in a circle.
        for (var i = 0; i < ITERATION_MAX; i++)
        {
            if (_field!.getCellNear(cell.posX, cell.posY, cell.getDirection(), SelectType.ACTIVE_FIELD) is not { } next) return i;
            cell = next;
        }
        return ITERATION_MAX;
    }
}
