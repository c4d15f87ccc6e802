using System.Collections.Generic;

namespace pellatrove.game.data;

/// <summary>A blocker that spreads, named as in the goals, and the stones that it takes.</summary>
public class BlokersFillData(string pTypeFill, List<GameStone> pStones)
{
    public string typeFill = pTypeFill;
    public List<GameStone> stones = pStones;
}
