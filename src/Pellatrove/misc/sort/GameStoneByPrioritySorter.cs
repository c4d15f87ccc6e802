using pellatrove.game;

namespace pellatrove.misc.sort;

/// <summary>Stones by ascending priority.</summary>
public class GameStoneByPrioritySorter : ISorter
{
    public virtual int compare(object a, object b) => ((GameStone)a).priority.CompareTo(((GameStone)b).priority);
}
