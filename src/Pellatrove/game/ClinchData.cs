namespace pellatrove.game;

/// <summary>The clinches: markers that keep a stone from leaving its cell in certain directions.</summary>
public class ClinchData(int id, IEnumerable<Direction> directions)
{
    public const int CLINCH_EMPTY = 0;
    public const int CLINCH_BOTTOM = 1;
    public const int CLINCH_TOP = 2;
    public const int CLINCH_LEFT = 3;
    public const int CLINCH_RIGHT = 4;
    public const int CLINCH_DIAGONAL_BOTTOM = 5;
    public const int CLINCH_DIAGONAL_TOP = 6;
    public const int CLINCH_DIAGONAL_LEFT = 7;
    public const int CLINCH_DIAGONAL_RIGHT = 8;

    public static readonly ClinchData[] CLINCHES =
    [
        new(CLINCH_EMPTY, []),
        new(CLINCH_BOTTOM, [Direction.BOTTOM]),
        new(CLINCH_TOP, [Direction.TOP]),
        new(CLINCH_LEFT, [Direction.LEFT]),
        new(CLINCH_RIGHT, [Direction.RIGHT]),
        new(CLINCH_DIAGONAL_BOTTOM, [Direction.BOTTOM_RIGHT, Direction.BOTTOM, Direction.BOTTOM_LEFT]),
        new(CLINCH_DIAGONAL_TOP, [Direction.TOP_RIGHT, Direction.TOP, Direction.TOP_LEFT]),
        new(CLINCH_DIAGONAL_LEFT, [Direction.LEFT, Direction.TOP_LEFT, Direction.BOTTOM_LEFT]),
        new(CLINCH_DIAGONAL_RIGHT, [Direction.RIGHT, Direction.TOP_RIGHT, Direction.BOTTOM_RIGHT]),
    ];

    public int id { get; } = id;
    public HashSet<Direction> directions { get; } = [.. directions];

    public static bool blocked(int clinchId, Direction direction) =>
        (uint)clinchId < (uint)CLINCHES.Length && CLINCHES[clinchId].directions.Contains(direction);
}
