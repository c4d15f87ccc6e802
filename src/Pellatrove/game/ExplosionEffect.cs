namespace pellatrove.game;

/// <summary>The kind of an explosion.</summary>
[NotBuiltYet]
public class ExplosionEffect
{
    public static readonly ExplosionEffect NONE = new();
    public static readonly ExplosionEffect MARK = new();
}
