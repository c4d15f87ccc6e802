/*
 * Holds the string keys by which windows are named, such as those the map menu hands to
 * createWindow and hasWindow.
 */
namespace quenby.windows.dialogManager;

/// <summary>Names the dialogs that only this game has.</summary>
public static class QuenbyDialogList
{
    public const string MAP_MENU_DIALOG = "MAP_MENU_DIALOG";
    public const string LEADERBOARD_REWARD_DIALOG = "LEADERBOARD_REWARD_DIALOG";
    public const string COOKBOOK_DIALOG = "COOKBOOK_DIALOG";
    public const string FIND_RECIPE_DIALOG = "FIND_RECIPE_DIALOG";
    public const string NEW_RECIPE_DIALOG = "NEW_RECIPE_DIALOG";
    /// <summary>
    /// Unlike the keys above, these two don't repeat the name of their constant.
    /// </summary>
    public const string GAME_WIN_BOSS_ANIMATION = "GameWinBossAnimationTemplate";
    public const string GAME_WIN_TRIPLE_STAR_ANIMATION = "PopupAnimationTripleStar";
}
