using System.Linq;

namespace ContentBuild.Levels;

/// <summary>The part of a large board that is seen and played at a time. It goes on when its goals are done there.</summary>
sealed record LevelWindow
{
    /// <summary>In cells.</summary>
    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>The column and row of the upper left cell at each place, in the order of the game.</summary>
    public required int[][] Places { get; init; }

    public string? Fault(int boardWidth, int boardHeight) =>
        Width < 1 || Height < 1 || Places.Length == 0 || Places.Any(place => !IsOnBoard(place, boardWidth, boardHeight))
            ? "all places of the window must lie on the board"
            : null;

    /// <summary>The game names the cell in the middle, and begins with a flight over all places.</summary>
    public object ToCameras() => new
    {
        mode = "default",
        levelPreview = true,
        cameras = Places.Select(place => new { posX = place[0] + Width / 2, posY = place[1] + Height / 2 }),
    };

    bool IsOnBoard(int[] place, int boardWidth, int boardHeight) =>
        place is [>= 0 and var x, >= 0 and var y] && x + Width <= boardWidth && y + Height <= boardHeight;
}
