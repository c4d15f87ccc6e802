namespace pellatrove.game.data;

/// <summary>The pictures for the border of a cell.</summary>
public static class BorderType
{
    public const int DEFAULT = 0;
    public const int SMALL = 1;
}
