namespace pellatrove.game;

/// <summary>The bounding box of the cells added to it, right and bottom edge excluded; all 0 without any.</summary>
struct CellBox
{
    public int left;
    public int top;
    public int right;
    public int bottom;

    public void add(int x, int y)
    {
        var isFirst = right == left;
        left = isFirst ? x : Math.Min(left, x);
        top = isFirst ? y : Math.Min(top, y);
        right = isFirst ? x + 1 : Math.Max(right, x + 1);
        bottom = isFirst ? y + 1 : Math.Max(bottom, y + 1);
    }
}
