using injection;
using pellatrove.game.generators;
using pellatrove.game.selector;
using pellatrove.game.stoneGenerators;
using pellatrove.game.stonesComponents;
using pellatrove.misc;
using pellatrove.misc.sort;
using vantex.events;

namespace pellatrove.game.controllers;

/// <summary>
/// Chests: what they hold, which is chosen as soon as they close, and when they throw it. A chest opens with its last level, and
/// throws when the board has come to rest.
/// </summary>
public partial class ChestController
{
    /// <summary>A roll is below this.</summary>
    public const int MAX_PERCENT = 100;

    [Injected] protected IEventDispatcher _ed;
    [Injected] protected LevelCompleteController _LCController;
    [Injected] protected MirrorController _mirrorController;
    [Injected] protected RandomGenerator _random;

    protected GameField? _field;
    protected GeneratorContainer? _generator;

    // What they hold

    /// <summary>Chests in the window give back what they hold.</summary>
    public virtual void reset()
    {
        foreach (var chest in _field?.selectStones(StoneSelector.CHEST, SelectType.ACTIVE_FIELD) ?? []) resetChest(chest);
    }

    /// <summary>Fills all chests that hold nothing.</summary>
    public virtual void updateChests(GameField gameField, GeneratorContainer generator)
    {
        (_field, _generator) = (gameField, generator);
        foreach (var chest in gameField.selectStones(StoneSelector.CHEST, SelectType.ALL_FIELD))
            if (chest.chestData is { drop: null }) updateChestDrop(chest);
    }

    /// <summary>A chest in the window holds something of this colour.</summary>
    public virtual bool haveCellColor(CellColor cellColor) => _field?.selectStones(StoneSelector.CHEST, SelectType.ACTIVE_FIELD)
        .Exists(chest => chest.chestData?.drop?.Keys.Any(item => item.key == cellColor.nameColor) == true) == true;

    /// <summary>Chooses what a chest will throw. It counts as if it were on the board.</summary>
    public virtual void updateChestDrop(GameStone stone)
    {
        resetChest(stone);
        var chest = stone.chestData!;
        chest.drop = [];
        var (roll, sum) = (_random.nextInt(MAX_PERCENT), 0);
        foreach (var item in chest.items)
        {
            if (!availableDrop(item)) continue;
            if (item.chance < MAX_PERCENT) sum += item.chance;
            // Both bounds count: a roll on the one between two items picks both.
            if (item.chance != MAX_PERCENT && (roll < sum - item.chance || roll > sum)) continue;
            if (getDropStone(item, stone.posX, stone.posY) is not { } drop) continue;

            chest.drop[item] = drop;
            _generator!.decreaseAvailableCounters(drop);
        }
    }

    public virtual void resetChest(GameStone stone)
    {
        if (stone.chestData?.drop is not { } drop) return;

        List<GameStone> stones = [.. drop.Values];
        ArrayUtils.sortArray(stones, new GameStoneZSorter());
        stones.ForEach(_generator!.increaseAvailableCounters);
        stone.chestData.drop = null;
    }

    /// <summary>A rune can be held only while the level has one to give.</summary>
    public virtual bool availableDrop(ChestDataItem item) =>
        item.key != StoneType.RUNE_ANY.name || _generator!.availableDropRune(true);

    /// <summary>The stone that stands for an item; none for one that names nothing to throw.</summary>
    public virtual GameStone? getDropStone(ChestDataItem item, int posX, int posY) => item.data switch
    {
        StoneType kind => dropOf(kind, item.level),
        StoneEffect effect => dropOf(effect, posX, posY),
        "mark" => new GameStone(StoneType.EMPTY, 0, 0) { mark = true },
        string name => getDropColor(name),
        _ => null,
    };

    public virtual GameStone? getDropColor(string name) =>
        CellColor.getColor(name) == null ? null : new GameStone(StoneType.EMPTY, 0, 0) { spawnCellColor = name };

    GameStone? dropOf(StoneType kind, int level)
    {
        var stone = kind == StoneType.RUNE_ANY
            ? _generator!.getRune(firstRune: false, chest: true)
            : new GameStone(kind, 0, 0, kind == StoneType.SWIPE ? StoneEffect.SWIPE : null);
        if (level > 0) stone?.setLevel(level);
        return stone;
    }

    GameStone dropOf(StoneEffect effect, int posX, int posY)
    {
        var kind = StoneEffect.isFlowers(effect) ? StoneType.FLOWER : _field!.generateShuffleStone(posX, posY).getStoneType();
        var stone = new GameStone(kind, 0, 0);
        stone.updateStoneEffect(effect);
        if (StoneEffect.isDelayed(effect)) stone.setLevel(2);
        return stone;
    }

    // When they throw

    /// <summary>What the open chests of the window throw now. The board has it already.</summary>
    public virtual List<Explosion> chestDropExplosions()
    {
        var explosions = new List<Explosion>();
        var open = _field!.selectStones(StoneSelector.CHEST, SelectType.ACTIVE_FIELD)
            .FindAll(static chest => chest.getLevel() == 0 && chest.chestData != null);
        if (open.Count == 0) return explosions;

        var goals = _LCController.getReqStoneTypes();
        var regular = _field.selectStones(new REGULAR_CHEST(goals), SelectType.ACTIVE_FIELD);
        var bonus = _field.selectStones(new REGULAR_BONUS_CHEST(goals), SelectType.ACTIVE_FIELD);
        foreach (var chest in open)
        {
            var forGhost = _field.selectStones(StoneSelector.GHOST_CHEST, SelectType.ACTIVE_FIELD);
            explosions.Add(chestDropExplosion(chest, regular, bonus, forGhost));
            close(chest);
        }
        return explosions;
    }

    /// <summary>After its last throw a chest leaves the board.</summary>
    void close(GameStone stone)
    {
        var chest = stone.chestData!;
        chest.drop = null;
        chest.cycle++;
        if (chest.cycleCount > 0 && chest.cycle == chest.cycleCount)
        {
            _field!.removeStone(stone);
            return;
        }
        stone.setLevel(chest.levelCount);
        updateChestDrop(stone);
    }
}
