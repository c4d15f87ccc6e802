using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.misc.sort;

/// <summary>Platforms by their number in the level.</summary>
public class PlatformsSorter : Sorter<BoardPlatform>
{
    protected override int compare(BoardPlatform a, BoardPlatform b) => a.data.id.CompareTo(b.data.id);
}
