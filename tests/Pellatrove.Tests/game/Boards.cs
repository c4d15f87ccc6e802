namespace pellatrove.game;

/// <summary>What several tests of the board need.</summary>
static class Boards
{
    /// <summary>Nine by nine stones still to be coloured.</summary>
    public static readonly string OPEN = string.Join('\n', System.Linq.Enumerable.Repeat("?????????", 9));

    public static (int, int) place(GameStone stone) => (stone.posX, stone.posY);
}
