namespace pellatrove.game.fuuu;

/// <summary>The hits that something on the board still takes, by the names of the values that tell them.</summary>
public static class LevelType
{
    public const string STONE_LEVEL = "level";
    public const string STONE_AMBER_LEVEL = "amberLevel";
    public const string STONE_INK_ELEMENT_LEVEL = "inkElementLevel";
    public const string STONE_NET_LEVEL = "netLevel";
    public const string STONE_SAND_LEVEL = "sandLevel";
    public const string CELL_ICE_LEVEL = "iceLevel";
    public const string CELL_INK_LEVEL = "inkLevel";
}
