using pellatrove.game.stonesComponents;

namespace pellatrove.game;

/// <summary>The kinds of arrows through which stones enter the board.</summary>
public class CellDropArrowType(string name)
{
    public static readonly CellDropArrowType NONE = new("none");
    public static readonly CellDropArrowType REGULAR = new("regular");

    /// <summary>Only the cell's listed stones drop here.</summary>
    public static readonly CellDropArrowType SPECIAL = new("special");

    /// <summary>Like <see cref="SPECIAL"/>; only the drawing differs.</summary>
    public static readonly CellDropArrowType SPECIAL_SINGLE = new("special_single");

    /// <summary>The drawn surroundings of a special arrow. No stones enter here.</summary>
    public static readonly CellDropArrowType SPECIAL_SURROUNDED = new("special_surrounded");

    static readonly Dictionary<string, CellDropArrowType> _allTypes =
        new[] { NONE, REGULAR, SPECIAL, SPECIAL_SINGLE, SPECIAL_SURROUNDED }.ToDictionary(type => type.name);

    public string name { get; } = name;

    public static CellDropArrowType getCellDropArrowType(string? typeName) =>
        typeName == null ? NONE : _allTypes.GetValueOrDefault(typeName, NONE);

    public static bool hasDropArrow(DropData? dropData) => isVisibleDropArrow(dropData) || isSpecialDropArrow(dropData);

    public static bool isSpecialDropArrow(DropData? dropData) =>
        dropData?.getDropArrow() is { } arrow && (arrow == SPECIAL || arrow == SPECIAL_SINGLE);

    public static bool isVisibleDropArrow(DropData? dropData) => dropData?.getDropArrow() == REGULAR;

    public static bool isSpecialDropArrowsSurrounded(DropData? dropData) => dropData?.getDropArrow() == SPECIAL_SURROUNDED;
}
