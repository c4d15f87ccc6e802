namespace pellatrove.game;

/// <summary>Whether a selection walks the whole board or only the window that the board's camera shows.</summary>
public class SelectType
{
    public static readonly SelectType ALL_FIELD = new("ALL_FIELD");
    public static readonly SelectType ACTIVE_FIELD = new("ACTIVE_FIELD");

    public readonly string name;

    SelectType(string name) => this.name = name;

    public override string ToString() => toString();

    public virtual string toString() => "SelectType: " + name;
}
