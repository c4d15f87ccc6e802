namespace pellatrove.game;

/// <summary>A protective layer of a stone whose reaction is shown before the stone explodes.</summary>
public class PrepareEffect(string name, string? counterKey = null)
{
    public static readonly PrepareEffect NET = new("net_1");
    public static readonly PrepareEffect AMBER = new("amber");
    public static readonly PrepareEffect INK_ELEMENT = new("ink_element");
    public static readonly PrepareEffect SAND = new("sand");
    public static readonly PrepareEffect TRIGER = new("triger");

    public string name { get; } = name;
    public string? counterKey { get; } = counterKey;

    public virtual bool incrementCounter() => counterKey != null;
}
