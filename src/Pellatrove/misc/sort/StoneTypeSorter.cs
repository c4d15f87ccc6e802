using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Kinds of stones by name.</summary>
public class StoneTypeSorter : Sorter<StoneType>
{
    protected override int compare(StoneType a, StoneType b) => TextForm.compare(a.name, b.name);
}
