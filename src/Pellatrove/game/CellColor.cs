namespace pellatrove.game;

/// <summary>The two paints that a cell can wear. The name is also the key of the colour's level counter.</summary>
public class CellColor(string nameColor)
{
    public static readonly CellColor LIGHT = new("colorCell1");
    public static readonly CellColor DARKNESS = new("colorCell2");

    public static readonly Dictionary<string, CellColor> LIST = new() { [LIGHT.nameColor] = LIGHT, [DARKNESS.nameColor] = DARKNESS };

    public string nameColor { get; } = nameColor;

    public static CellColor? getColor(string? value) => value == null ? null : LIST.GetValueOrDefault(value);
}
