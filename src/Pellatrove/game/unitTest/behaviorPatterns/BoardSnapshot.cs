namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>A board at rest, as it has to be again after each move that was only tried.</summary>
/// <remarks>Its records are kept for the next analysis: there is one with every move of the player.</remarks>
public class BoardSnapshot
{
    readonly List<Place> _places = [];
    int _count;

    public void take(List<GameCell> cells)
    {
        _count = cells.Count;
        while (_places.Count < _count) _places.Add(new Place());
        for (var i = 0; i < _count; i++) _places[i].take(cells[i]);
    }

    public void restore()
    {
        for (var i = 0; i < _count; i++) _places[i].restore();
    }

    /// <summary>Gives a stone the state of another one; what an explosion had marked on it is gone then.</summary>
    public static void updateStone(GameStone from, GameStone to) => to.unitTest(
        from.getStoneType(), from.info.realEffect(), from.mark, from.level, from.netLevel, from.amberLevel, from.sandLevel,
        from.inkElementLevel, from.destructibleSwipe, from.mirrored, from.removedColorIndexes);

    class Place
    {
        readonly GameStone _copy = new(StoneType.EMPTY, 0, 0);
        GameCell _cell;
        GameStone _stone;
        int _iceLevel;
        CellColor? _cellColor;
        int _flyEffects;

        public void take(GameCell cell)
        {
            _cell = cell;
            _stone = cell.stone!;
            _iceLevel = cell.iceLevel;
            _cellColor = cell.cellColor;
            _flyEffects = _stone.flyEffects?.Count ?? 0;
            _copy.lastMove = _stone.lastMove;
            updateStone(_stone, _copy);
        }

        public void restore()
        {
            _cell.putStone(_stone);
            _cell.iceLevel = _iceLevel;
            _cell.cellColor = _cellColor;
            updateStone(_copy, _stone);
            if (_stone.posX != _cell.posX || _stone.posY != _cell.posY) _stone.setPosition(_cell.posX, _cell.posY);
            _stone.lastMove = _copy.lastMove;
            _stone.flyEffects?.RemoveRange(_flyEffects, _stone.flyEffects.Count - _flyEffects);
        }
    }
}
