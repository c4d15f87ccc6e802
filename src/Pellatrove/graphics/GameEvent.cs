using pellatrove.game;
using vantex.events;

namespace pellatrove.graphics;

/// <summary>A message between the board and its level, of which most carry nothing but their type.</summary>
public class GameEvent(string type, object? data = null) : Event(type)
{
    /// <summary>With the level's <see cref="LevelCounter"/>.</summary>
    public const string MOVE_BEGIN = "moveBegin";

    public const string EXPLOSION = "moveExplosion";

    /// <summary>All stones have landed.</summary>
    public const string FALL_COMPLETE = "fallComplete";

    /// <summary>The board rests: nothing more explodes or falls by itself.</summary>
    public const string EXPLOSIONS_COMPLETE = "explosionsComplete";

    /// <summary>The move is over, and the game goes on.</summary>
    public const string CYCLE_END = "cycleEnd";

    /// <summary>With the level's status, as <see cref="GameField.isLevelEnd"/> gives it.</summary>
    public const string MOVE_END = "moveEnd";

    /// <summary>With the level's <see cref="LevelCounter"/>.</summary>
    public new const string COMPLETE = "levelComplete";

    /// <summary>With the level's status.</summary>
    public const string FAIL = "levelFail";

    public const string LOSE = "levelLose";
    public const string CHANGE_STATE = "changeState";
    public const string APPLY_BOOSTER = "applyBooster";
    public const string PREPARE_APPLY_BOOSTER = "prepareApplyBooster";
    public const string BOOSTER_SIMPLIFICATION = "boosterSimplification";
    public const string CAMERA_MOVED = "cameraMoved";
    public const string ACTIVATE_INTERACTION = "activateInteraction";

    /// <summary>Perhaps with a flag: whether <see cref="DEACTIVATE_ITERATION"/> follows.</summary>
    public const string DEACTIVATE_INTERACTION = "deactivateInteraction";

    public const string START_HINTS = "startHints";
    public const string STOP_HINTS = "stopHints";
    public const string LOCK_HINTS = "lockHints";

    /// <summary>Perhaps with the seconds to wait before the next hint.</summary>
    public const string UNLOCK_HINTS = "unlockHints";

    public const string COMBINATION_ANALIZE_COMPLETE = "combination_analize_complete";
    public const string DEACTIVATE_ITERATION = "deactivateIteration";
    public const string ACTIVATE_ITERATION = "activateIteration";
    public const string FIND_COMBINATIONS = "findCombinations";
    public const string SHUFFLE_ANALITICS = "shuffleAnalitics";
    public const string SHUFFLE = "shuffle";
    public const string LEVEL_PREVIEW_FINISH = "level_preview_finish";
    public const string BOSS_SPAWN_BLOCKER = "boss_spawn_blocker";
    public const string BONUS_CLEAN_START = "bonusCleanStart";
    public const string BONUS_CLEAN_CYCLE_END = "bonusCleanCycleEnd";
    public const string SHOW_STONES_RECTANGLE = "showStonesRectangle";
    public const string HIDE_STONES_RECTANGLE = "HideStonesRectangle";

    /// <summary>With one stone, or several.</summary>
    public const string UPDATE_STONES = "updateStones";

    public const string PLAY_ONCE_ANIMATION = "playOnceAnimation";
    public const string SWIPE_UPDATE_VIEW = "swipeUpdateView";

    /// <summary>With the combinations, as <see cref="SWIPE_EXPLODE"/> with its only one.</summary>
    public const string EXPLODE_COMBINATIONS = "explodeCombinations";

    public const string BOSS_FIGHT_UPDATE = "bossFightUpdate";
    public const string STATE_RESIZED = "stateResized";
    public const string SWIPE_LIST_CHANGE = "swipeListChange";
    public const string SWIPE_EXPLODE = "swipeExplode";
    public const string SCORES_CHANGE = "scores_change";

    /// <summary>From the path finder, not on the bus: with the stones that have paths to fall along.</summary>
    public const string PATH_FOUND = "pathFound";

    public const string UPDATE_CHEST = "updateChest";
    public const string FALL_STONES_ON_START = "fallStonesOnStart";
    public const string BOSS_STAR_TO_PANEL = "bossSarToPanel";
    public const string BOSS_DAMAGE = "bossDamage";
    public const string UPDATE_NORMAL_MODE_UI = "updateNormalModeUi";
    public const string UPDATE_REQUIREMENTS_VIEW = "updateRequirementsView";
    public const string POSTER_FLY_FROM_FIELD_TO_PANEL = "posterFlyFromFieldToPanel";
    public const string POSTER_FLY_TO_PANEL = "posterFlyToPanel";
    public const string POSTER_FLY = "posterFly";
    public const string FLY_FROM_FIELD_TO_COMBO_POINT = "flyFromFieldYoComboPoint";

    /// <summary>The views have shown an explosion step.</summary>
    public const string EXPLOSION_VIEW_COMPLETE = "explosionViewComplete";

    public const string BOSS_AI_MOVE = "bossAIMove";
    public const string SHOW_GLOW = "showGlow";
    public const string HIDE_GLOW = "hideGlow";
    public const string CREATE_COLOR_CELLS = "createColorCells";
    public const string CREATE_CLIMB_CELLS = "createClimbCells";
    public const string CHANGE_HEROES = "changeHeroes";
    public const string INKWELL_SPAWN_INK = "inkwell_spawn_ink";

    /// <summary>With a cell, or a list of cells and positions.</summary>
    public const string UPDATE_CELLS = "updateCells";

    public const string NEXT_FALL_STONE = "nextFallStone";
    public const string UPDATE_MASK = "updateMask";
    public const string HIDE_BONUS_PANEL = "hideBonusPanel";
    public const string DIALOGS_ON_START_CLOSED = "dialogsOnStartClosed";
    public const string MOTION_MOVE = "motionMove";
    public const string MOTION_MOVE_COMLETE = "motionMoveComlete";
    public const string PLATFORMS_MOVE = "platformsMove";
    public const string CONVEYOR_MOVE = "conveyorMove";
    public const string SWAPBLOCK_MOVE = "swapblockMove";
    public const string GHOST_MOVE = "ghostMove";
    public const string CLIMB_MOVE = "climbMove";
    public const string CLIMB_SPAWN = "climbSpawn";
    public const string CLIMB_MOVE_COMLETE = "climbMoveComplete";
    public const string BLOCKERS_FILL = "blockersFill";
    public const string INK_ELEMENT_CREATE = "inkElementCreate";
    public const string HIGHLIGHT_SPAWN_TARGET_CELL = "highlightSpawnTargetCell";
    public const string SHOW_FLY_TO_PANEL = "showFlyToPanel";

    /// <summary>A move was counted, or moves were given or taken.</summary>
    public const string UPDATE_MOVES_COUNT = "updateMovesCount";

    public const string BOSS_AI_COUNT_CHANGE = "bossAiCountChange";
    public const string BOSS_COUNTER_CHANGED = "bossCounterChanged";
    public const string BOSS_COUNTER_CHANGING = "bossCounterChanging";
    public const string FIELD_RESIZE_COMPLETE = "fieldResizeComplete";
    public const string SHOW_BUBLE = "showBuble";
    public const string DESTROYED_TRIGER_STONE = "destroyedTrigerStone";
    public const string REMOVE_IDLE_FOR_BONUS_SPAWN = "removeIdleForBonusSpawn";
    public const string FLY_REWARDS = "flyRewards";
    public const string RUNE_FALL_COMPLETE = "runeFallComplete";
    public const string CHEST_SPAWNING_GHOST = "chestSpawningGhost";
    public const string UPDATE_MIRROR_STONES = "updateMirrorStones";
    public const string CREATE_FLOWERS_VIEW = "createFlowersView";
    public const string BONUSMOVES_NULL_EVENT = "bonusMovesNullEvent";
    public const string START_BOOSTERS_DROP = "startBoostersDrop";
    public const string APPLY_START_BOOSTERS = "applyStartBoosters";
    public const string CURRENT_TOP_UPDATED = "currentTopUpdated";
    public const string START_BOOSTER_SELECTED = "startBoosterSelected";
    public const string CAMERA_MOVE_ANIMATION_START = "cameraMoveAnimationStart";
    public const string CAMERA_MOVE_ANIMATION_COMPLETE = "cameraMoveAnimationComplete";
    public const string SPEED_CHANGED = "speedChanged";

    public object? data { get; } = data;

    /// <summary>The copy carries the same object.</summary>
    public override Event clone() => new GameEvent(type, data);
}
