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
