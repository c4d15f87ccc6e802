namespace pellatrove.game;

/// <summary>A board of 9 by 9 random stones without the rules of a level.</summary>
class PlainField : GameField
{
    public PlainField()
    {
        _fieldTable = new FieldTable();
        _fieldTable.setActiveSize(9, 9);
    }

    /// <summary>Puts a fresh stone on a cell; its effect sets its level.</summary>
    public GameStone put(int x, int y, StoneType kind, StoneEffect? effect = null)
    {
        var stone = new GameStone(kind, x, y);
        if (effect != null)
            stone.effect = effect;
        _fieldTable.putStone(x, y, stone);
        return stone;
    }
}
