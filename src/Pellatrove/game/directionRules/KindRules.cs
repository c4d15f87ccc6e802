namespace pellatrove.game.directionRules;

/// <summary>Goes on over every stone.</summary>
public class RULE_ANY : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) => true;
}

/// <summary>Goes on up to the first place whose stone was removed.</summary>
public class RULE_NO_EMTY : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        nextStone.stoneType != StoneType.EMPTY;
}

/// <summary>Goes on over the seven colours.</summary>
public class RULE_REGULAR : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) => nextStone.stoneType.regular;
}

/// <summary>Goes on over stones whose colour is still open, unless amber or ink covers them.</summary>
public class RULE_TYPE_RANDOM : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        nextStone.getStoneType() == StoneType.RANDOM && !nextStone.isAmber && !nextStone.isInkElement;
}
