using pellatrove.game.data;

namespace pellatrove.misc.sort;

/// <summary>Posters by size, the largest first.</summary>
public class PostersBySizeSorter : Sorter<Poster>
{
    protected override int compare(Poster a, Poster b) => b.indexSize.CompareTo(a.indexSize);
}
