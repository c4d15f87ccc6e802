namespace pellatrove.matrix;

/// <summary>A grid of fixed size whose items lie row by row; outside it there is nothing to read and nothing to write.</summary>
public class Table<T>
{
    protected T?[] _cells;
    protected int _width;
    protected int _height;

    public Table(int width, int height)
    {
        _width = width;
        _height = height;
        _cells = [];
        populate();
    }

    public int width => _width;
    public int height => _height;

    public virtual void populate() => _cells = new T?[_width * _height];

    public virtual void dispose() => System.Array.Clear(_cells);

    public bool isInRange(int x, int y) => (uint)x < (uint)_width && (uint)y < (uint)_height;

    public int getIndex(int x, int y) => x + y * _width;

    public T? getItem(int x, int y) => isInRange(x, y) ? _cells[getIndex(x, y)] : default;

    /// <summary>Stores an item and answers the one that was there before.</summary>
    public virtual T? putItem(int x, int y, T? item)
    {
        if (!isInRange(x, y))
            return default;
        ref var place = ref _cells[getIndex(x, y)];
        var previous = place;
        place = item;
        return previous;
    }

    public virtual T?[] getRow(int y) => _cells[getIndex(0, y)..getIndex(0, y + 1)];

    public virtual T?[] getColumn(int x)
    {
        var column = new T?[_height];
        for (var y = 0; y < _height; y++)
            column[y] = _cells[getIndex(x, y)];
        return column;
    }

    /// <summary>Exchanges two items. When one of the positions lies outside, the other is left empty.</summary>
    public virtual void swap(int posX1, int posY1, int posX2, int posY2)
    {
        var former = putItem(posX2, posY2, getItem(posX1, posY1));
        putItem(posX1, posY1, former);
    }
}
