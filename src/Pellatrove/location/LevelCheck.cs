using System;
using System.Collections.Generic;
using System.Linq;
using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.game.camera;
using pellatrove.game.controllers;
using pellatrove.game.core.controllers.bossFight;
using pellatrove.game.core.controllers.column;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.game.core.controllers.platform;
using pellatrove.game.core.controllers.swapblock;
using pellatrove.game.requirements;
using pellatrove.graphics;

namespace pellatrove.location;

/// <summary>Refuses levels that can be read, but not played.</summary>
public static class LevelCheck
{
    /// <summary>Larger boards than any level has, so that a damaged size can't fill the memory.</summary>
    const int MOST_CELLS = 10_000;

    /// <summary>Who runs what a level names: an attribute of a cell, a stone, an effect or a type of goal.</summary>
    static readonly Dictionary<string, Type> MECHANICS = new()
    {
        [StoneType.WATER.name] = typeof(WaterController),
        [FieldTable.SAND_LEVEL] = typeof(SandController),
        [FieldTable.POSTER] = typeof(PosterController),
        [FieldTable.INK] = typeof(InkController),
        [FieldTable.INK_ELEMENT_LEVEL] = typeof(InkController),
        [StoneType.INKWELL.name] = typeof(InkwellController),
        [StoneType.CRAFT.name] = typeof(CraftController),
        [StoneType.GLASS.name] = typeof(GlassController),
        [StoneType.HORN.name] = typeof(HornController),
        [StoneType.CHEST.name] = typeof(ChestController),
        [StoneType.MOTION.name] = typeof(MotionController),
        [FieldTable.MOTION_DATA] = typeof(MotionController),
        [FieldTable.CLIMB_DATA] = typeof(ClimbController),
        [StoneEffect.CLIMB.name] = typeof(ClimbController),
        [StoneEffect.FLOWER_1.name] = typeof(FlowerController),
        [StoneEffect.FLOWER_2.name] = typeof(FlowerController),
        [StoneEffect.FLOWER_3.name] = typeof(FlowerController),
        [StoneType.GHOST.name] = typeof(GhostController),
        [FieldTable.GHOST_SPAWN] = typeof(GhostController),
        [FieldTable.MIRROR] = typeof(MirrorController),
        [FieldTable.CELL_COLOR] = typeof(CellColorController),
        [FieldTable.PLATFORM_DATA] = typeof(PlatformController),
        [FieldTable.CONVEYOR_DATA] = typeof(ConveyorController),
        [FieldTable.SWAPBLOCKS_DATA] = typeof(SwapblockController),
        [FieldTable.COLUMN_DATA] = typeof(ColumnController),
        [StoneType.RUNE_ANY.name] = typeof(RuneController),
        [StoneType.RUNE_BALL.name] = typeof(RuneController),
        [StoneType.RUNE_CLAW.name] = typeof(RuneController),
        [StoneType.RUNE_EYE.name] = typeof(RuneController),
        [StoneType.RUNE_PAW.name] = typeof(RuneController),
        [StoneEffect.SWIPE.name] = typeof(SwipeViewController),
        [RequirementTypes.BOSS_FIGHT] = typeof(BossFightController),
        [RequirementTypes.BOSS_AI] = typeof(BossAIController),
    };

    /// <param name="file">The name for the error.</param>
    public static void require(string file, DataSources level)
    {
        if (fault(level) is { } reason) throw new LevelFileException(file, reason);
    }

    /// <summary>What keeps a level from being played, none when nothing does.</summary>
    public static string? fault(DataSources level)
    {
        var size = level.levelSize;
        if (!isPossible(size.width, size.height)) return $"a board can't have {size.width} by {size.height} cells";
        if (!isPossible(size.activeWidth, size.activeHeight))
            return $"a board can't show {size.activeWidth} by {size.activeHeight} cells";
        if (level.requirements.Find(static goal => !RequirementTypes.TYPES.Contains(goal.getType() ?? "")) is { } unknown)
            return $"there are no goals of the type \"{unknown.getType()}\"";
        if (!level.requirements.Exists(goal => goal.getType() == RequirementTypes.MOVES && goal.count > 0))
            return "it has no goal \"moves\", which says how many there are";
        if (level.cameras.list.Find(place => !isOnBoard(place, size)) is { } lost)
            return FormattableString.Invariant($"the window can't go to {lost.posX}, {lost.posY}, where the board has no cell");
        return names(level).FirstOrDefault(isToCome) is { } name ? $"\"{name}\" is not built yet" : null;
    }

    static bool isPossible(int width, int height) => width > 0 && height > 0 && (long)width * height <= MOST_CELLS;

    static bool isOnBoard(CameraItem place, LevelSizeDataSource size) =>
        place.posX >= 0 && place.posX < size.width && place.posY >= 0 && place.posY < size.height;

    static bool isToCome(string name) => MECHANICS.TryGetValue(name, out var mechanic) && isMissing(mechanic);

    static bool isMissing(Type mechanic) => mechanic.IsDefined(typeof(NotBuiltYetAttribute), inherit: true);

    static IEnumerable<string> names(DataSources level) => level.levelData!.SelectMany(cell => cell.cfg.Keys)
        .Concat(level.requirements.Select(goal => goal.getType() ?? ""))
        .Concat(names(level.balanceData));

    static IEnumerable<string> names(BalanceDataSource balance) => balance.stones.children.Concat(balance.runes.children)
        .SelectMany(rule => new[] { rule.type!.name, rule.effect?.name ?? "" })
        .Concat(balance.dropStones.children.SelectMany(drops => drops.list)
            .SelectMany(item => new[] { item.type, item.effect ?? "" }))
        .Concat(balance.specialArrows.Values.SelectMany(names));
}
