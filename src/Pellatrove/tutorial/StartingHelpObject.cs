using System.Collections.Generic;
using System.Linq;

namespace pellatrove.tutorial;

/// <summary>A rule of the game that can be shown in motion when it first matters. Levels name it by its number.</summary>
/// <param name="name">For developers.</param>
/// <param name="stringId">Its movement in the clip <see cref="armatureName"/>.</param>
/// <param name="fieldSize">How many cells wide the shown board is.</param>
public class StartingHelpObject(string name, int id, string stringId, int fieldSize = StartingHelpObject.FIELD_SIZE_5)
{
    public const int FIELD_SIZE_3 = 3;
    public const int FIELD_SIZE_5 = 5;

    public static readonly string[] ARMATURES = ["previewMechanicPart1", "previewMechanicPart2", "previewMechanicPart3"];

    /// <summary>What each of these clips holds.</summary>
    static readonly HashSet<string>[] _parts =
    [
        [
            "4InLine", "4InLinePlus4InLine", "5InLinePlus5InLine", "bombTPlusBombT", "boosterGhost", "boosterPetard", "chainLockKey",
            "cloud", "collectPiecesOfText", "colorCell1", "colorCell1PlusColorCell2", "craftLvl1Lvl2", "destructionThorns",
            "destructionWeb", "match3", "poster", "saveFriends",
        ],
        ["megaphone", "leaves", "runes", "craftLvl1Lvl2Lvl3", "amberWithCrown", "4InLinePlusBombT", "bombT"],
        [
            "swypeLPlus4InLine", "swypeLPlus5InLinePlusSwypeL", "5InLineAnd4InLine", "boosterSward", "5InLinePlusBombT", "5InLine",
            "swypeL",
        ],
    ];

    public static readonly StartingHelpObject NONE = new("none", 0, "none", FIELD_SIZE_3);

    public static readonly StartingHelpObject[] ALL_STARTING_HELP =
    [
        NONE,
        new("3 в ряд", 1, "match3", FIELD_SIZE_3),
        new("4 в ряд", 2, "4InLine"),
        new("5 в ряд", 3, "5InLine"),
        new("Бомба T", 4, "bombT"),
        new("Cвайп L", 5, "swypeL"),
        new("Сетка", 6, "destructionThorns", FIELD_SIZE_3),
        new("Рупор", 9, "megaphone"),
        new("Руны", 11, "runes"),
        new("Билеты", 12, "collectPiecesOfText", FIELD_SIZE_3),
        new("Постеры", 13, "poster", FIELD_SIZE_3),
        new("Друзья", 14, "saveFriends", FIELD_SIZE_3),
        new("Бустер 'хлопушка'", 15, "boosterPetard", FIELD_SIZE_3),
        new("Паутина", 16, "destructionWeb", FIELD_SIZE_3),
        new("Цепь/ключик/замок", 17, "chainLockKey"),
        new("Супер+Линия", 18, "5InLineAnd4InLine"),
        new("Туча", 19, "cloud", FIELD_SIZE_3),
        new("Янтарь", 20, "amberWithCrown"),
        new("Листья", 21, "leaves", FIELD_SIZE_3),
        new("Swipe+Линия", 22, "swypeLPlus4InLine"),
        new("Линия+Линия", 23, "4InLinePlus4InLine", FIELD_SIZE_3),
        new("Линия+Бомба", 24, "4InLinePlusBombT", FIELD_SIZE_3),
        new("Бомба+Бомба", 25, "bombTPlusBombT"),
        new("Супер+Бомба", 26, "5InLinePlusBombT"),
        new("Супер+Супер", 27, "5InLinePlus5InLine"),
        new("Свет", 28, "colorCell1"),
        new("Свет AI", 29, "colorCell1PlusColorCell2"),
        new("Swipe+Бонус", 30, "swypeLPlus5InLinePlusSwypeL"),
        new("Крафт 1", 31, "craftLvl1Lvl2", FIELD_SIZE_3),
        new("Крафт 2", 32, "craftLvl1Lvl2Lvl3", FIELD_SIZE_3),
        new("Бустер 'Меч'", 33, "boosterSward"),
        new("Бустер 'Призрак'", 34, "boosterGhost"),
    ];

    public string name { get; } = name;
    public int id { get; } = id;
    public string stringId { get; } = stringId;
    public int fieldSize { get; } = fieldSize;

    /// <summary>None for <see cref="NONE"/>.</summary>
    public string? armatureName => ARMATURES.Where((_, part) => _parts[part].Contains(stringId)).FirstOrDefault();

    public static StartingHelpObject getStartingHelpObjectById(int id) =>
        ALL_STARTING_HELP.FirstOrDefault(help => help.id == id, NONE);
}
