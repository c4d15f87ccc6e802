namespace pellatrove.game;

/// <summary>What an explosion did to a layer of a cell or to a mechanic that is bound to the cell.</summary>
public class ConcreteEffect(string name, string? counterKey = null)
{
    public static readonly ConcreteEffect ICE = new("ice");
    public static readonly ConcreteEffect ICE_DESTROYED = new("ice_destroyed", LevelCounter.ICE_CELL);
    public static readonly ConcreteEffect PORTAL_IN = new("portal_in");
    public static readonly ConcreteEffect POSTER = new("poster");
    public static readonly ConcreteEffect RUNE_ARROW = new("rune_arrow");
    public static readonly ConcreteEffect WAND = new("wand");
    public static readonly ConcreteEffect PUDDLE = new("puddle", LevelCounter.PUDDLE_CELL);
    public static readonly ConcreteEffect PUDDLE_CREATE = new("puddle_create");
    public static readonly ConcreteEffect COLOR = new("color_change");
    public static readonly ConcreteEffect SAND_CREATE = new("sand_create");
    public static readonly ConcreteEffect INK = new("ink", LevelCounter.INK_ELEMENT + "_destroy");
    public static readonly ConcreteEffect INK_CREATE = new("ink_create");
    public static readonly ConcreteEffect INKWELL_SPREAD = new("inkwell_spread");
    public static readonly ConcreteEffect INK_CREATE_FROM_SPOT = new("ink_create_from_spot");
    public static readonly ConcreteEffect INK_ELEMENT_CREATE = new("ink_element_create");
    public static readonly ConcreteEffect FLOWER_TO_PANEL = new("flower_to_panel", LevelCounter.FLOWER_DECREMENT);
    public static readonly ConcreteEffect COLUMN_DAMAGE = new("column_damage");
    public static readonly ConcreteEffect COLUMN_DESTROY = new("column_destroy", LevelCounter.COLUMN_DESTROY);

    public string name { get; } = name;

    /// <summary>The level counter that every such explosion raises by 1, if any.</summary>
    public string? counterKey { get; } = counterKey;
}
