using pellatrove.location;

namespace pellatrove.sound;

/// <summary>The names of all sounds, which are also those of their files. An empty one is silence.</summary>
public static class Sounds
{
    public const string COMBINATION_01 = "combination_01";
    public const string COMBINATION_02 = "combination_02";
    public const string COMBINATION_03 = "combination_03";
    public const string COMBINATION_04 = "combination_04";
    public const string COMBINATION_05 = "combination_05";
    public const string NET = "rope";
    public const string WATER = "water";
    public const string BONUS_APPEAR = "bonus_appear";
    public const string BONUS_CREATED = "bonus_created";
    public const string STONE_EXPLOSION = "single_gem_blow";
    public const string CLICK = "click";
    public const string DIAGONAL_STONE = "line_gem";
    public const string LINE_STONE = "line_gem";
    public const string BOMB_STONE = "bomb_gem";
    public const string BOMB_FUSE = "bomb_fuse";
    public const string SUPER_STONE = "super_gem";
    public const string STONE_FALL = "gem_fall";
    public const string BREAK_ICE = "break_ice";
    public const string BREAK_WOOD = "break_wood";
    public const string BREAK_STONE = "break_wood_metal";
    public const string SAND = "sand";
    public const string SUPER_2X = "2xSuper";
    public const string CAKE_THROW = "cake_throw";
    public const string BUY_HEART = "buy_heart";
    public const string BUY_GOLD = "buy_gold";
    public const string BUY_BOOSTER = "buy_booster";
    public const string START_JINGLE = "start";
    public const string WIN_JINGLE = "win";
    public const string LOSE_JINGLE = "lose";
    public const string STAR_JINGLE = "star";
    public const string CAT_PICTURE_JINGLE = "cat_picture";
    public const string OUT_OF_MOVES_JINGLE = "1_Out_of_moves";
    public const string LIFE_LOOSE_JINGLE = "17_life_loose";
    public const string RATE_UP_JINGLE = "18_Rate_up";
    public const string VOLSHEBNO_JINGLE = "20_Volshebno";
    public const string BOOST_ACTIVATION = "2_Boost_activation";
    public const string GHOST_APPLY = "ghost_apply";
    public const string SWORD_APPLY = "sword_apply";
    public const string WAND_APPLY = "3_Magic_stick";
    public const string WAND_APPLY_2 = "3_Magic_stick_02";
    public const string WAND_APPLY_3 = "3_Magic_stick_03";
    public const string BOOSTER_WAND = "booster_wand";
    public const string BOOSTER_EXCALIBUR = "booster_excalibur";
    public const string CLEW_APPEAR = "5_Magi_ball_appear";
    public const string SWAP_CLICK = "7_boost_moove_click";
    public const string SWAP_ACTION = "8_boost_moove_action";
    public const string CLAWS_01 = "10_claws_01";
    public const string CLAWS_02 = "10_claws_02";
    public const string CLAWS_03 = "10_claws_03";
    public const string CLAWS_04 = "10_claws_04";
    public const string CAT_APPEAR = "11_Cat_appear";
    public const string SWAP = "12_swap";
    public const string SWAP_BACK = "13_swap_back";
    public const string MOVES_BOOST = "16_mooves_count";
    public const string NOTIFICATION_01 = "19_notification_01";
    public const string NOTIFICATION_02 = "19_notification_02";
    public const string NOTIFICATION_03 = "19_notification_03";
    public const string NOTIFICATION_04 = "19_notification_04";
    public const string EVIL_CAT_MAGIC = "Evil_cat_magic";
    public const string PICTURE_CLOSE = "picture_close";
    public const string EVIL_CAT = "Jingle_evil_cat";
    public const string EVIL_CAT_END = "Jingle_evil_cat_part_2";
    public const string BOSS_CLAP = "task_clap";
    public const string STAR_1 = "star_received_1";
    public const string STAR_2 = "star_received_2";
    public const string STAR_3 = "star_received_3";
    public const string WINDOW_OPEN_CLOSE = "window_appears";
    public const string LEADERBOARD = "leaderboard";
    public const string CURTAIN = "curtain_short";
    public const string SHUFFLE = "shuffle";
    public const string HORN_GEM_ATTACK = "horn_gem_attack";
    public const string HORN_DESTROY = "horn_destroy";
    public const string FRIENDS_SAVE = "friends_save";
    public const string KEY_FLY = "key_fly";
    public const string ENERGY_FLY = "key_fly";
    public const string STONE_MASK_UNLOCK = "stonemask_unlock";
    public const string EVIL_ACTRESS = "evil_actress";
    public const string SCALE_REQUIREMENTS = "scale_found";
    public const string SALE_SHOW = "sale";
    public const string L_SWIPE_CONNECT = "l_swipe_gem_connect";
    public const string L_SWIPE_CLICK = "l_swipe_click";
    public const string L_SWIPE_END_BANG = "l_swipe_bang";
    public const string MAIN_THEME = "music";
    public const string GAME_PLAY_THEME = "music_gameplay";
    public const string FIGHT_THEME = "music_boss";
    public const string AUTO_GAME_THEME = "music_autogame";
    public const string AFTER_BUY_MOVES = "music_bought_moves";
    public const string LEFT5_MOVES = "music_5moves_left";
    public const string BONUS_CHEST_CLOSE = "chest_close";
    public const string BONUS_CHEST_WIN = "bonus_chest";
    public const string FIREWORK = "firework";
    public const string INKWELL_DESTROY = "";
    public const string INKWELL_SPREAD = "";
    public const string INK_DESTROY = "ink_blocker_transform";
    public const string INK_ELEMENT_DESTROY = "ink_blocker_transform";
    public const string INK_CREATE = "ink_drop";
    public const string INK_ELEMENT_CREATE = "ink_blocker_transform";
    public const string MUSE_MOVE = "muse_move";
    public const string MOTION_MOVE_SINGLE = "motion_move_single";
    public const string MOTION_MOVE_MULTI = "motion_move_multi";
    public const string MOTION_MOVE_ADD = "motion_move_add";
    public const string MOTION_DESTROY = "motion_destroy";
    public const string MOTION_BLOCKER = "motion_blocker";
    public const string GHOST_DIE = "ghost_die";
    public const string GHOST_PORTAL_IN = "ghost_portal_in";
    public const string GHOST_PORTAL_OUT = "ghost_portal_out";
    public const string GHOST_YYYY = "ghost_yyyy";
    public const string GHOST_IDLE1 = "ghost_idle1";
    public const string GHOST_IDLE2 = "ghost_idle2";
    public const string BELT_MOVE = "belt_move";
    public const string FENCE_MOVE = "fence_move";
    public const string START_BOOSTERS = "start_boosters";
    public const string SWAP_BOOSTER = "swap_booster";

    public const int COMBINATIONS_COUNT = 5;

    /// <summary>For ever longer chains.</summary>
    public static readonly string[] COMBINATIONS = [COMBINATION_01, COMBINATION_02, COMBINATION_03, COMBINATION_04, COMBINATION_05];

    /// <summary>Ever higher, for the stones that a blast takes one after another.</summary>
    public static readonly string[] BLAST = ["blast_1", "blast_2", "blast_3", "blast_4", "blast_5", "blast_6", "blast_7", "blast_8"];

    public static readonly string[] NOTIFICATIONS = [NOTIFICATION_01, NOTIFICATION_02, NOTIFICATION_03, NOTIFICATION_04];
    public static readonly string[] NO_BOSS_CLAP_SOUNDS = [.. NOTIFICATIONS, BOSS_CLAP];

    /// <summary>By the number of stars.</summary>
    public static readonly string[] STARS = ["", STAR_1, STAR_2, STAR_3];

    public static readonly string[] MOTION_IDLE = ["motion_idle_1", "motion_idle_2", "motion_idle_3", "motion_idle_4", "motion_idle_5"];

    /// <summary>What is ready from the start, because it must never come late.</summary>
    public static readonly string[] COMMON_MOST_USED = [CLICK, WINDOW_OPEN_CLOSE, WIN_JINGLE];

    /// <summary>The same on the board.</summary>
    public static readonly string[] FIELD_MOST_USED =
    [
        SWAP, BOMB_FUSE, BOMB_STONE, BONUS_APPEAR, BONUS_CREATED, STONE_EXPLOSION, LINE_STONE, SUPER_STONE, STONE_FALL,
        .. NOTIFICATIONS, .. COMBINATIONS, .. BLAST,
    ];

    /// <summary>By the number of the place, from 1 on.</summary>
    public static readonly string[] GAME_PLAY_THEMES =
    [
        GAME_PLAY_THEME, "music_gameplay_2", "music_gameplay_3", "music_gameplay_4", "music_gameplay_5", "music_gameplay_6", "music_gameplay_7",
    ];

    /// <summary>Each place has its own tune for its levels, and the last one a bolder one for fights.</summary>
    public static string gamePlayTheme(int level, bool isFight = false)
    {
        var place = int.Max(0, LocationManager.getLocationFromLevel(level)!.location - 1) % GAME_PLAY_THEMES.Length;
        return isFight && place == GAME_PLAY_THEMES.Length - 1 ? FIGHT_THEME : GAME_PLAY_THEMES[place];
    }

    /// <param name="index">From 1 to 5; others have none.</param>
    public static string? getCombinationSoundId(int index) =>
        index is >= 1 and <= COMBINATIONS_COUNT ? COMBINATIONS[index - 1] : null;
}
