using System.Globalization;
using System.Text.Json;

namespace ContentBuild.Levels;

/// <summary>A cell where only certain stones come in. A basket over it shows them.</summary>
sealed record Entrance : IBoardPart
{
    public required Place At { get; init; }

    /// <summary>The same words as for the whole board. Colours must be named, too, if any are to come.</summary>
    public required IReadOnlyDictionary<string, IReadOnlyDictionary<string, JsonElement>> Falls { get; init; }

    /// <summary>By which the game finds the cell.</summary>
    public string Name => string.Create(CultureInfo.InvariantCulture, $"arrow_{At.X}_{At.Y}");

    public IEnumerable<Place> Places => [At];
    public IEnumerable<string> Brings => LevelSource.KindsOf(Falls);

    public IEnumerable<string> Faults(Board board)
    {
        if (board.IsHole(At))
            yield return $"no stones can come in at the hole {At}";
        if (Falls.Count == 0)
            yield return $"the entrance at {At} brings no stones";
    }

    public void Write(Board board) => board[At]["dropArrow"] = "special";
}
