namespace pellatrove.game.collectorCheckers;

// Sizes count the partners of the main stone.

/// <summary>Combinations that create no bonus, whatever their shape.</summary>
public class NoneChecker() : BaseCollecttorChecker(StoneEffect.NONE)
{
    public override bool check(Combination combination) =>
        combination.fromBooster || !combination.stone.getStoneType().regular || haveDelayedStones(combination);

    /// <summary>Whether a bomb is among the stones that is about to explode for good.</summary>
    static bool haveDelayedStones(Combination combination)
    {
        foreach (var stone in combination.stones)
        {
            if (isDelayed(stone))
                return true;
        }
        return isDelayed(combination.stone);

        static bool isDelayed(GameStone stone) => stone.isDelayedExplosion() && stone.isDestroyed();
    }
}

/// <summary>Five in a row.</summary>
public class FiveLineChecker() : BaseCollecttorChecker(StoneEffect.SUPER)
{
    public override bool check(Combination combination) => combination.horizontalSize > 3 || combination.verticalSize > 3;
}

/// <summary>A row and a column of three.</summary>
public class BombChecker() : BaseCollecttorChecker(StoneEffect.BOMB)
{
    public override bool check(Combination combination) => combination.horizontalSize > 1 && combination.verticalSize > 1;
}

/// <summary>A column of four.</summary>
public class HorizontalLineChecker() : BaseCollecttorChecker(StoneEffect.HORIZONTAL)
{
    public override bool check(Combination combination) => combination.verticalSize > 2;
}

/// <summary>A row of four.</summary>
public class VerticalLineChecker() : BaseCollecttorChecker(StoneEffect.VERTICAL)
{
    public override bool check(Combination combination) => combination.horizontalSize > 2;
}

/// <summary>Two by two.</summary>
public class SquareChecker() : BaseCollecttorChecker(StoneEffect.SQUARE)
{
    public override bool check(Combination combination) =>
        combination.horizontalSize > 0 && combination.verticalSize > 0 && combination.diagonalSize > 0;
}

// Finer shapes, for games that have a bonus of their own for them

/// <summary>A row and a column of three that meet at their ends.</summary>
public class LChecker(StoneEffect effect) : BaseCollecttorChecker(effect)
{
    public override bool check(Combination combination) =>
        combination is { horizontal: [var one, var two, ..], vertical: [var three, var four, ..] }
        && Math.Abs(one.posX - two.posX) == 1 && Math.Abs(three.posY - four.posY) == 1;
}

/// <summary>A row and a column of three, one of which meets the other in its middle.</summary>
public class TChecker(StoneEffect effect) : BaseCollecttorChecker(effect)
{
    public override bool check(Combination combination) =>
        combination is { horizontal: [var one, var two, ..], vertical: [var three, var four, ..] }
        && (Math.Abs(one.posX - two.posX) == 2 || Math.Abs(three.posY - four.posY) == 2);
}

/// <summary>Six in a row, or five with another stone at their middle.</summary>
public class SixLineChecker(StoneEffect effect) : BaseCollecttorChecker(effect)
{
    public override bool check(Combination combination)
    {
        var (row, column) = (combination.horizontalSize, combination.verticalSize);
        return row > 4 || column > 4
            || (row == 4 && column > 0 && isOnCenterX(combination.stone, combination.horizontal!))
            || (column == 4 && row > 0 && isOnCenterY(combination.stone, combination.vertical!));
    }

    static bool isOnCenterX(GameStone stone, List<GameStone> row) => row.FindAll(partner => partner.posX < stone.posX).Count == 2;

    static bool isOnCenterY(GameStone stone, List<GameStone> column) => column.FindAll(partner => partner.posY < stone.posY).Count == 2;
}
