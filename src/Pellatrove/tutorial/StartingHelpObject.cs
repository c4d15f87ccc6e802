/*
 * Holds the fixed table of game rules that can be previewed, and turns a level's number for a rule
 * into its entry. A caller passes the number to getStartingHelpObjectById, which searches
 * ALL_STARTING_HELP, and then reads stringId, fieldSize and armatureName from the result. The clip
 * is not stored in an entry: armatureName works it out by looking stringId up in three sets of
 * names. A new rule therefore needs an entry, a place in ALL_STARTING_HELP and its stringId in one
 * of the sets.
 */
namespace pellatrove.tutorial;

/// <summary>A rule of the game that can be shown in motion when it first matters. Levels name it by its number.</summary>
/// <param name="name">For developers.</param>
/// <param name="stringId">Its movement in the clip <see cref="armatureName"/>.</param>
/// <param name="fieldSize">How many cells wide the shown board is.</param>
public record StartingHelpObject(string name, int id, string stringId, int fieldSize = StartingHelpObject.FIELD_SIZE_5)
{
    public const int FIELD_SIZE_3 = 3;
    /// <summary>
    /// Serves as the default of fieldSize, so it has to stay a compile-time constant. Entries that
    /// give no size, such as MATCH_4, get 5.
    /// </summary>
    public const int FIELD_SIZE_5 = 5;

    /// <summary>
    /// The order matters: armatureName takes index 0 for FIRST_ARMATURE, 1 for SECOND_ARMATURE and
    /// 2 for THIRD_ARMATURE.
    /// </summary>
    public static readonly string[] ARMATURES = ["previewMechanicPart1", "previewMechanicPart2", "previewMechanicPart3"];

    // What each of these clips holds.

    static readonly HashSet<string> FIRST_ARMATURE =
    [
        "4InLine", "4InLinePlus4InLine", "5InLinePlus5InLine", "bombTPlusBombT", "boosterGhost", "boosterPetard", "chainLockKey",
        "cloud", "collectPiecesOfText", "colorCell1", "colorCell1PlusColorCell2", "craftLvl1Lvl2", "destructionThorns",
        "destructionWeb", "match3", "poster", "saveFriends",
    ];

    /// <summary>
    /// Searched only after FIRST_ARMATURE, so a name put in both would take the first clip.
    /// </summary>
    static readonly HashSet<string> SECOND_ARMATURE =
        ["megaphone", "leaves", "runes", "craftLvl1Lvl2Lvl3", "amberWithCrown", "4InLinePlusBombT", "bombT"];

    /// <summary>
    /// Names are compared whole and with case: "5InLine" is found here, while "5InLinePlus5InLine"
    /// belongs to the first clip. A name that is in none of the sets gives a null armatureName.
    /// </summary>
    static readonly HashSet<string> THIRD_ARMATURE =
    [
        "swypeLPlus4InLine", "swypeLPlus5InLinePlusSwypeL", "5InLineAnd4InLine", "boosterSward", "5InLinePlusBombT", "5InLine", "swypeL",
    ];

    /// <summary>
    /// Its number 0 means that there is nothing to show: MechanicsPreviewHelper opens no dialog
    /// when it gets this id.
    /// </summary>
    public static readonly StartingHelpObject NONE = new("none", 0, "none", FIELD_SIZE_3);
    public static readonly StartingHelpObject MATCH_3 = new("3 в ряд", 1, "match3", FIELD_SIZE_3);
    public static readonly StartingHelpObject MATCH_4 = new("4 в ряд", 2, "4InLine");
    public static readonly StartingHelpObject MATCH_5 = new("5 в ряд", 3, "5InLine");
    public static readonly StartingHelpObject BOMB_T = new("Бомба T", 4, "bombT");
    public static readonly StartingHelpObject SWIPE_L = new("Cвайп L", 5, "swypeL");
    public static readonly StartingHelpObject NET = new("Сетка", 6, "destructionThorns", FIELD_SIZE_3);
    /// <summary>
    /// The numbers have gaps: 7, 8 and 10 have no entry. Levels refer to these numbers, so
    /// renumbering an entry would make them show another rule.
    /// </summary>
    public static readonly StartingHelpObject MEGAPHONE = new("Рупор", 9, "megaphone");
    public static readonly StartingHelpObject RUNE = new("Руны", 11, "runes");
    public static readonly StartingHelpObject TICKET = new("Билеты", 12, "collectPiecesOfText", FIELD_SIZE_3);
    public static readonly StartingHelpObject POSTER = new("Постеры", 13, "poster", FIELD_SIZE_3);
    public static readonly StartingHelpObject FRIEND = new("Друзья", 14, "saveFriends", FIELD_SIZE_3);
    public static readonly StartingHelpObject BOOSTER_PETARD = new("Бустер 'хлопушка'", 15, "boosterPetard", FIELD_SIZE_3);
    public static readonly StartingHelpObject WEB = new("Паутина", 16, "destructionWeb", FIELD_SIZE_3);
    public static readonly StartingHelpObject CHAIN_KEY_LOCK = new("Цепь/ключик/замок", 17, "chainLockKey");
    public static readonly StartingHelpObject SUPER_STRIPE = new("Супер+Линия", 18, "5InLineAnd4InLine");
    public static readonly StartingHelpObject CLOUD = new("Туча", 19, "cloud", FIELD_SIZE_3);
    public static readonly StartingHelpObject AMBER = new("Янтарь", 20, "amberWithCrown");
    public static readonly StartingHelpObject LEAVES = new("Листья", 21, "leaves", FIELD_SIZE_3);
    public static readonly StartingHelpObject SWIPE_LINE = new("Swipe+Линия", 22, "swypeLPlus4InLine");
    public static readonly StartingHelpObject LINE_LINE = new("Линия+Линия", 23, "4InLinePlus4InLine", FIELD_SIZE_3);
    /// <summary>
    /// Neighbouring numbers need not share a clip: this one resolves to previewMechanicPart2, but
    /// LINE_LINE and BOMB_BOMB to previewMechanicPart1.
    /// </summary>
    public static readonly StartingHelpObject LINE_BOMB = new("Линия+Бомба", 24, "4InLinePlusBombT", FIELD_SIZE_3);
    public static readonly StartingHelpObject BOMB_BOMB = new("Бомба+Бомба", 25, "bombTPlusBombT");
    public static readonly StartingHelpObject SUPER_BOMB = new("Супер+Бомба", 26, "5InLinePlusBombT");
    public static readonly StartingHelpObject SUPER_SUPER = new("Супер+Супер", 27, "5InLinePlus5InLine");
    public static readonly StartingHelpObject LIGHT = new("Свет", 28, "colorCell1");
    public static readonly StartingHelpObject LIGHT_AI = new("Свет AI", 29, "colorCell1PlusColorCell2");
    public static readonly StartingHelpObject SWIPE_SUPER = new("Swipe+Бонус", 30, "swypeLPlus5InLinePlusSwypeL");
    public static readonly StartingHelpObject CRAFT_1 = new("Крафт 1", 31, "craftLvl1Lvl2", FIELD_SIZE_3);
    public static readonly StartingHelpObject CRAFT_2 = new("Крафт 2", 32, "craftLvl1Lvl2Lvl3", FIELD_SIZE_3);
    /// <summary>
    /// The spelling of "boosterSward" has to match the one in THIRD_ARMATURE; changed here alone,
    /// armatureName would become null.
    /// </summary>
    public static readonly StartingHelpObject BOOSTER_SWORD = new("Бустер 'Меч'", 33, "boosterSward");
    public static readonly StartingHelpObject BOOSTER_GHOST = new("Бустер 'Призрак'", 34, "boosterGhost");

    /// <summary>
    /// Has to stand below the entries, because static fields are set in the order of the text: an
    /// entry declared further down would still be null here, and the search by id would throw on
    /// reaching it. An entry missing from this list can't be found by its number.
    /// </summary>
    public static readonly StartingHelpObject[] ALL_STARTING_HELP =
    [
        NONE, MATCH_3, MATCH_4, MATCH_5, BOMB_T, SWIPE_L, NET, MEGAPHONE, RUNE, TICKET, POSTER, FRIEND, BOOSTER_PETARD, WEB,
        CHAIN_KEY_LOCK, SUPER_STRIPE, CLOUD, AMBER, LEAVES, SWIPE_LINE, LINE_LINE, LINE_BOMB, BOMB_BOMB, SUPER_BOMB,
        SUPER_SUPER, LIGHT, LIGHT_AI, SWIPE_SUPER, CRAFT_1, CRAFT_2, BOOSTER_SWORD, BOOSTER_GHOST,
    ];

    /// <summary>None for <see cref="NONE"/>.</summary>
    public string? armatureName => FIRST_ARMATURE.Contains(stringId) ? ARMATURES[0]
        : SECOND_ARMATURE.Contains(stringId) ? ARMATURES[1]
        : THIRD_ARMATURE.Contains(stringId) ? ARMATURES[2]
        : null;

    /// <summary>
    /// Gives NONE rather than null for an unknown number, so 10 yields the entry with id 0. If two
    /// entries shared a number, the earlier one in the list would win.
    /// </summary>
    public static StartingHelpObject getStartingHelpObjectById(int id) =>
        ALL_STARTING_HELP.FirstOrDefault(help => help.id == id, NONE);
}
