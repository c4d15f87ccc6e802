namespace pellatrove.game.data;

/// <summary>A size in cells.</summary>
public class Size(int w, int h)
{
    public int width = w;
    public int height = h;

    public virtual bool equalsTo(Size? size) => size != null && size.width == width && size.height == height;

    public virtual string toString() => FormattableString.Invariant($"[{width}x{height}]");

    public override string ToString() => toString();
}
