using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>What a chest holds: other things first, then effects, then kinds of stones, each by name. Never answers 0.</summary>
public class ChestDataSorter : ISorter
{
    public virtual int compare(object a, object b)
    {
        var (first, second) = (rank(a), rank(b));
        if (first != second) return first > second ? 1 : -1;
        return TextForm.compare(TextForm.of(a), TextForm.of(b)) > 0 ? 1 : -1;
    }

    static int rank(object value) => value switch
    {
        StoneType => 2,
        StoneEffect => 1,
        _ => 0,
    };
}
