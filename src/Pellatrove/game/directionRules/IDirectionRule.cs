namespace pellatrove.game.directionRules;

/// <summary>Asked at every step of a scan along a direction: may it go on, or is the next stone to be taken.</summary>
public interface IDirectionRule
{
    /// <param name="stone">The stone that the scan comes from; none when it started on a cell without one.</param>
    /// <param name="nextStone">The stone that it goes to.</param>
    /// <param name="stoneType">The kind that it looks for, if any.</param>
    bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType);
}
