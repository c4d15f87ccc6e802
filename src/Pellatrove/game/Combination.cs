using System.Collections.Generic;

namespace pellatrove.game;

/// <summary>Stones that are about to explode together, and the bonus they would create.</summary>
[NotBuiltYet]
public class Combination
{
    public GameStone? stone;
    public List<GameStone> stones = [];
    public StoneEffect? effectTemp;
}
