using pellatrove.domain;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.drowers;

/// <summary>Decides which parts of the screen a lesson dims. It does so again whenever the window has another size.</summary>
/// <remarks>All edges lie between pixels: the parts meet without a gap, and nothing is dimmed twice.</remarks>
public abstract class DrowerBase
{
    /// <summary>From the middle of a hole.</summary>
    protected static readonly (int x, int y)[] CORNERS = [(-1, -1), (1, -1), (1, 1), (-1, 1)];

    protected TutorialViewBlocker _viewBlocker;

    public virtual TutorialViewBlocker viewBlocker { set => _viewBlocker = value; }

    public abstract void render();

    /// <summary>Dims all but these holes, which let touches through.</summary>
    protected void dimAround(params IEnumerable<Rectangle> holes)
    {
        var game = Repository.getInstance();
        List<Rectangle> dimmed = [new(0, 0, game.stageWidth, game.stageHeight)];
        foreach (var hole in holes)
        {
            _viewBlocker.addTargetedRect(hole);
            dimmed = dimmed.SelectMany(part => without(part, part.intersection(hole))).Where(static part => !part.isEmpty()).ToList();
        }
        dimmed.ForEach(_viewBlocker.addQuad);
    }

    /// <summary>Rounds a corner of a hole, and softens the halves of its sides that meet there.</summary>
    /// <param name="corner">One of <see cref="CORNERS"/>.</param>
    /// <param name="isOpenX">Another hole begins beside this one.</param>
    /// <param name="isOpenY">Another hole begins above or below this one.</param>
    protected void soften(Rectangle hole, float radius, (int x, int y) corner, bool isOpenX = false, bool isOpenY = false)
    {
        var (x, y) = (corner.x < 0 ? hole.x : hole.right, corner.y < 0 ? hole.y : hole.bottom);
        var (toX, toY) = (-corner.x, -corner.y);
        var round = isOpenX || isOpenY ? 0 : radius;
        if (round > 0) _viewBlocker.addImage(x, y, toX * round, toY * round);
        if (!isOpenY) _viewBlocker.addImage(x + toX * round, y, toX * (hole.width / 2 - round), toY * radius, (true, false));
        if (!isOpenX) _viewBlocker.addImage(x, y + toY * round, toX * radius, toY * (hole.height / 2 - round), (false, true));
    }

    /// <summary>Where a point of a thing lies on the screen.</summary>
    protected Point place(DisplayObject thing, float x, float y) =>
        _viewBlocker.globalToLocal(thing.localToGlobal(new Point(x, y)));

    /// <summary>The rectangle between two opposite corners, to the nearest pixels.</summary>
    protected static Rectangle between(Point one, Point other)
    {
        var (left, top) = (MathF.Round(MathF.Min(one.x, other.x)), MathF.Round(MathF.Min(one.y, other.y)));
        return new Rectangle(left, top, MathF.Round(MathF.Max(one.x, other.x)) - left, MathF.Round(MathF.Max(one.y, other.y)) - top);
    }

    /// <param name="gap">Lies within the whole, or is empty.</param>
    static Rectangle[] without(Rectangle whole, Rectangle gap) => gap.isEmpty() ? [whole] :
    [
        new(whole.x, whole.y, whole.width, gap.y - whole.y),
        new(whole.x, gap.y, gap.x - whole.x, gap.height),
        new(gap.right, gap.y, whole.right - gap.right, gap.height),
        new(whole.x, gap.bottom, whole.width, whole.bottom - gap.bottom),
    ];
}
