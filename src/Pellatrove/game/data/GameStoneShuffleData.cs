namespace pellatrove.game.data;

/// <summary>What a shuffle takes from one stone and deals out to another.</summary>
/// <remarks>A plain class: two stones that look alike are still two to the sort that shuffles them.</remarks>
public class GameStoneShuffleData(StoneType pStoneType, StoneEffect? pEffect, bool pMark, int pLevel)
{
    public StoneType stoneType = pStoneType;
    public StoneEffect? effect = pEffect;
    public bool mark = pMark;
    public int level = pLevel;
}
