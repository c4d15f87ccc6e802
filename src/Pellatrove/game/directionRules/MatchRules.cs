namespace pellatrove.game.directionRules;

/// <summary>Goes on over every stone that can be matched with the one before it, whatever its kind.</summary>
public class RULE_ANY_TYPE : IDirectionRule
{
    public static readonly RULE_ANY_TYPE instance = new();

    /// <summary>Needs a start stone. The next stone's own coverings are judged by its canMatch.</summary>
    public virtual bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        nextStone.canMatch()
        && (stoneType != StoneType.CRAFT || stone!.getLevel() == nextStone.getLevel())
        && !stone!.isSand && stone.inkElementLevel < 2;
}

/// <summary>Goes on over stones of one kind that can be matched with each other.</summary>
public class RULE_EQUAL_TYPE : RULE_ANY_TYPE
{
    public static new readonly RULE_EQUAL_TYPE instance = new();

    public override bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        nextStone.stoneType == stoneType && stoneType != StoneType.RANDOM && base.check(stone, nextStone, stoneType);
}

/// <summary>Goes on over uncovered stones whose colour is still open.</summary>
public class RULE_RANDOM_STONES : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        stoneType == StoneType.RANDOM && nextStone.stoneType == stoneType
        && !nextStone.isAmber && !nextStone.isInkElement && !nextStone.isSand && !stone!.isSand;
}
