/*
 * Holds one action of a lesson and fills it from the decoded script. TutorialStepData.parse has
 * TutorialConfig.all create one record for each element of its "actions" list, in script order,
 * and call parse on those that are objects. From there parse hands each nested part to
 * TutorialConfig, which builds the matching record and lets it read itself. An element that is no
 * object keeps the initial values, so its actionType is null and its tutorialPoints are empty.
 */
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.domain.tutorial;

/// <summary>One thing that the player is asked to do, or told, in a lesson.</summary>
public class TutorialActionsData : ITutorialRecord
{
    public const string COMBINATION = "actionCombination";
    public const string CLICK = "actionClick";
    public const string SWIPE = "actionSwipe";
    public const string ACTION_SHOW_DIALOG = "actionShowDialog";
    public const string BOOSTER_WAND_SELECT = "actionBoosterWandSelect";
    public const string BOOSTER_WAND_APPLY = "actionBoosterWandApply";
    public const string BOOSTER_SWAP_SELECT = "actionBoosterSwapSelect";
    public const string BOOSTER_SWAP_CLICK = "actionBoosterSwapClick";
    public const string BOOSTER_SWAP_APPLY = "actionBoosterSwapApply";
    public const string BOOSTER_PAW_SELECT = "actionBoosterPawSelect";
    public const string BOOSTER_SWORD_SELECT = "actionBoosterSwordSelect";
    public const string BOOSTER_SWORD_APPLY = "actionBoosterSwordApply";
    public const string BOOSTER_LOLLIPOP_SELECT = "actionBoosterLollipopSelect";
    public const string BOOSTER_LOLLIPOP_APPLY = "actionBoosterLollipopApply";
    public const string ACTION_REQUIREMENT = "actionShowRequirement";
    public const string ACTION_BOSS_REQUIREMENT = "actionBossRequirement";
    public const string ACTION_BOSS_PROGRESS = "actionBossProgress";

    // These are taught in dialogs on the map.
    public const string ACTION_START_BOOSTER = "actionStartBooster";
    public const string ACTION_START_BOOSTER_REMINDER = "actionStartBoosterReminder";
    public const string ACTION_START_BOOSTER_BUY = "actionStartBoosterBuy";
    public const string ACTION_BONUS_LOCATION_OPEN = "actionBonusLocationOpen";
    public const string ACTION_COOKBOOK = "actionCookbook";
    public const string ACTION_LEADERBOARD_START = "actionLeaderboardStart";
    public const string ACTION_LEADERBOARD_REWARD = "actionLeaderboardReward";
    public const string ACTION_LEADERBOARD_INFO = "actionLeaderboardInfo";

    /// <summary>Its number within the lesson, by which its text is found.</summary>
    public int actionId;
    /// <summary>
    /// Taken from the script as it stands: parse doesn't check it against the constants above, so
    /// an unknown or missing type raises no error here.
    /// </summary>
    public string? actionType;
    public string? analyticsKey;

    /// <summary>The picture vanishes at once when the player has done it.</summary>
    public bool completeHand;

    public string? booster;
    /// <summary>
    /// This and the other nested records stay null when the script has no object under their key,
    /// so test them before use.
    /// </summary>
    public TutorialActionDialogData? dialogData;
    public TutorialActionHelpData? helpData;
    public TutorialActionRequirementData? requirement;
    public TutorialActionArrowData? arrowData;
    public TutorialActionCommonData? common;
    public List<TutorialCellData> tutorialPoints = [];
    public SkipSettingsData? skipSettings;

    /// <summary>
    /// Meant for a fresh record: a second call overwrites the single values but appends to
    /// tutorialPoints.
    /// </summary>
    public virtual void parse(ValueMap map)
    {
        actionId = map.integer("actionId");
        actionType = map.text("actionType");
        analyticsKey = map.text("analyticsKey");
        completeHand = map.flag("completeHand");
        booster = map.text("booster");
        dialogData = TutorialConfig.one<TutorialActionDialogData>(map, "dialogData");
        helpData = TutorialConfig.one<TutorialActionHelpData>(map, "helpData");
        requirement = TutorialConfig.one<TutorialActionRequirementData>(map, "requirement");
        arrowData = TutorialConfig.one<TutorialActionArrowData>(map, "arrowData");
        common = TutorialConfig.one<TutorialActionCommonData>(map, "common");
        // Gives one cell for each element, even for one that is no object: [{x: 3, y: 4}, null]
        // becomes two cells, at 3,4 and at 0,0. A missing list adds nothing.
        tutorialPoints.AddRange(TutorialConfig.all<TutorialCellData>(map.items("tutorialPoints")));
        skipSettings = TutorialConfig.one<SkipSettingsData>(map, "skipSettings");
    }
}
