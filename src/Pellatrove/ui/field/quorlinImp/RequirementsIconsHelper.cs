using pellatrove.game.requirements;
using pellatrove.misc;

namespace pellatrove.ui.field.quorlinImp;

/// <summary>Names the icons of goals and quests.</summary>
public static class RequirementsIconsHelper
{
    public const string DEFAULT_ICON = "StarProgressInner";

    /// <summary>By a goal's type, "_" and what it is about, or by a quest's name.</summary>
    static readonly Dictionary<string, string> ICONS = initIconsConfig();

    public static string getName(string? reqType, string name) => $"{reqType}_{name}";

    public static string getNameFromRequirement(LevelRequirement requirement) =>
        getName(requirement.getType(), requirement.getStone() ?? requirement.getSubType() ?? "");

    public static string getIcon(LevelRequirement requirement) => getIconByName(getNameFromRequirement(requirement));

    public static string getIconByName(string key)
    {
        if (ICONS.TryGetValue(key, out var icon)) return icon;
        Forgotten.say($"No icon for {key}: add it to RequirementsIconsHelper");
        return DEFAULT_ICON;
    }

    public static string getIconForQuest(string questName) => getIconByName(questName);

    static Dictionary<string, string> initIconsConfig() => new()
    {
        ["scores_"] = DEFAULT_ICON,
        ["moves_"] = DEFAULT_ICON,
        ["ice_"] = "requirementIconIce",
        ["poster_"] = "requirementIconPoster",
        ["mark_"] = "requirementIconMark",
        ["water_"] = "requirementIconWater",
        ["fish_"] = "requirementIconFish",
        ["boss_fight_"] = "ClapsIcon",
        ["boss_ai_"] = "ReqBossClass",
        ["puddle_"] = "requirementIconPuddle",
        ["flower_levels_"] = "requirementIconFlower",
        ["ink_element_"] = "requirementIconInkElement",
        ["column_"] = "requirementIconColumn",
        ["cell_color_colorCell1"] = "requirementIconColorCell1",
        ["cell_color_colorCell2"] = "requirementIconColorCell2",

        ["rune_rune_ball"] = "requirementIconRuneBall",
        ["rune_rune_claw"] = "requirementIconRuneClaw",
        ["rune_rune_paw"] = "requirementIconRunePaw",
        ["rune_rune_eye"] = "requirementIconRuneEye",

        ["stone_red"] = "requirementIconRed",
        ["stone_blue"] = "requirementIconBue",
        ["stone_green"] = "requirementIconGreen",
        ["stone_yellow"] = "requirementIconYellow",
        ["stone_orange"] = "requirementIconOrange",
        ["stone_purple"] = "requirementIconPurple",
        ["stone_pink"] = "requirementIconPink",
        ["stone_plate"] = "requirementIconPlate",
        ["stone_swirl"] = "requirementIconSwirl",
        ["stone_lock"] = "requirementIconLock",
        ["stone_horn"] = "requirementIconHorn",
        ["stone_motion"] = "requirementIconMotion",
        ["stone_craft"] = "requirementIconCraft",
        ["stone_glass"] = "requirementIconGlass",
        ["stone_blocker_moved"] = "ReqStoneBockerMovedClass",
        ["stone_inkwell"] = "requirementIconInkWell",
        ["stone_ghost"] = "requirementIconGhost",

        ["bonus_line"] = "requirementIconAnyLine",
        ["bonus_bomb"] = "requirementIconAnyBomb",
        ["bonus_super"] = "requirementIconSuper",
        ["bonus_square"] = "requirementIconAnySquare",
        ["bonus_climb"] = "requirementIconClimb",
        ["bonus_swipe"] = "requirementIconSwipe",
        ["bonus_key"] = "requirementIconKey",
        ["bonus_energy"] = "requirementIconEnergy",
        ["bonus_diagonal"] = "requirementIconCross",
        ["bonus_iceCream"] = "requirementIconIcecream",

        ["bonus_bonus_lineLine"] = "requirementIconLineLine",
        ["bonus_bonus_lineSquare"] = "requirementIconSquareLine",
        ["bonus_bonus_lineBomb"] = "requirementIconLineBomb",
        ["bonus_bonus_lineSuper"] = "requirementIconLineSuper",
        ["bonus_bonus_bombSquare"] = "requirementIconSquareBomb",
        ["bonus_bonus_bombBomb"] = "requirementIconBombBomb",
        ["bonus_bonus_bombSuper"] = "requirementIconBombSuper",
        ["bonus_bonus_squareSquare"] = "requirementIconSquareSquare",
        ["bonus_bonus_squareSuper"] = "requirementIconSquareSuper",
        ["bonus_bonus_superSuper"] = "requirementIconSuperSuper",

        ["milk_effect_milk_2"] = "requirementIconMilk2",
        ["milk_effect_milk_3"] = "requirementIconMilk3",
        ["blocker_destroyNet"] = "requirementIconNet",
        ["blocker_destroyAmber"] = "requirementIconAmber",
        ["blocker_destroySand"] = "requirementIconSand",

        ["motion_stone_effect_motion_1"] = "requirementIconMotion_1",
        ["motion_stone_effect_motion_2"] = "requirementIconMotion_2",
        ["motion_stone_effect_motion_3"] = "requirementIconMotion_3",
        ["motion_stone_effect_motion_4"] = "requirementIconMotion_4",
        ["motion_stone_effect_motion_5"] = "requirementIconMotion_5",

        ["BlueQuest"] = "requirementIconBue",
        ["OrangeQuest"] = "requirementIconOrange",
        ["YellowQuest"] = "requirementIconYellow",
        ["PurpleQuest"] = "requirementIconPurple",
        ["GreenQuest"] = "requirementIconGreen",
        ["RedQuest"] = "requirementIconRed",
        ["StonesQuest"] = "IconQuestStones",
        ["SquareQuest"] = "requirementIconAnySquare",
        ["BombQuest"] = "requirementIconAnyBomb",
        ["SuperQuest"] = "requirementIconSuper",
        ["LineQuest"] = "requirementIconAnyLine",
        ["MilkQuest"] = "requirementIconMilk2",
        ["IceQuest"] = "requirementIconIce",
        ["RuneQuest"] = "IconQuestRune",
        ["MarchQuest"] = "IconQuestMatchThree",
        ["BonusBonusQuest"] = "requirementIconLineBomb",
        ["LineBombQuest"] = "requirementIconLineBomb",
        ["LevelQuest"] = "IconQuestLevelMark",
        ["RequestLiveQuest"] = "IconQuestLifes",
        ["PostWinQuest"] = "IconQuestShare",
        ["InviteQuest"] = "IconQuestInvite",
        ["SendLiveQuest"] = "IconQuestLifes",
    };
}
