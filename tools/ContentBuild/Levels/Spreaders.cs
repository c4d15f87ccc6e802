namespace ContentBuild.Levels;

/// <summary>How all inkwells of a level spill their ink.</summary>
/// <param name="Every">So many moves apart.</param>
/// <param name="Cells">Onto so many cells each.</param>
sealed record InkwellPace(int Every = 1, int Cells = 1)
{
    public object ToGame() => new { move = Every, count = Cells };
}

/// <summary>How all horns of a level blow bonus stones away.</summary>
/// <param name="After">A stone is safe before it has lain on the board for so many moves.</param>
/// <param name="Takes">So many stones each.</param>
sealed record HornPace(int After = 1, int Takes = 1)
{
    public object ToGame() => new { move = After, count = Takes };
}
