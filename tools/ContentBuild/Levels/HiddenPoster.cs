namespace ContentBuild.Levels;

/// <summary>A poster under the ice. There may be more of them than the goal wants, and they may overlap: then it is drawn which are taken.</summary>
sealed record HiddenPoster : IBoardPart
{
    static readonly string[] _sizes = ["1x2", "2x3", "2x4", "3x5", "3x6", "2x1", "3x2", "4x2", "5x3", "6x3"];

    /// <summary>Its upper left cell.</summary>
    public required Place At { get; init; }

    /// <summary>Its width and height in cells, such as "2x3".</summary>
    public required string Size { get; init; }

    public IEnumerable<Place> Places => _sizes.Contains(Size)
        ? from y in Enumerable.Range(At.Y, Size[2] - '0') from x in Enumerable.Range(At.X, Size[0] - '0') select new Place(x, y)
        : [At];

    public IEnumerable<string> Faults(Board board)
    {
        if (!_sizes.Contains(Size))
            yield return $"the poster at {At} can't have the size {Size}, only {string.Join(", ", _sizes)}";
        else if (!Places.Any(place => board[place].ContainsKey("ice")))
            yield return $"no ice lies on the poster at {At}";
        if (board[At].ContainsKey("poster"))
            yield return $"there are two posters at {At}";
    }

    public void Write(Board board) => board[At]["poster"] = $"poster{Size}";
}
