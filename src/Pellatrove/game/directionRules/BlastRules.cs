using pellatrove.game.selector;

namespace pellatrove.game.directionRules;

/// <summary>Lets a blast pass a number of swirls and ends it on the last one. It counts: restart it for another scan.</summary>
public class RULE_LINE_SELECTOR(int maxSwirl) : IDirectionRule
{
    int _maxSwirl = maxSwirl;
    int _swirlCount;

    public RULE_LINE_SELECTOR restart(int maxSwirl)
    {
        _maxSwirl = maxSwirl;
        _swirlCount = 0;
        return this;
    }

    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType)
    {
        var isSwirl = nextStone.getStoneType() == StoneType.SWIRL
            && !nextStone.isAmber && !nextStone.isSand && !nextStone.isInkElement;
        if (isSwirl)
            _swirlCount++;

        return stone == null || _swirlCount < _maxSwirl || (isSwirl && _swirlCount == _maxSwirl);
    }
}

/// <summary>Takes the stones that a blast may destroy, and swipe stones.</summary>
public class RULE_SKIP_DESTRUCTABLE : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        !nextStone.isDelayedExplosion() && (!nextStone.isIndestructible() || nextStone.stoneType == StoneType.SWIPE);
}

/// <summary>Goes on while a blast may destroy the next stone.</summary>
public class RULE_DESTRUCTIBLE : IDirectionRule
{
    public bool check(GameStone? stone, GameStone nextStone, StoneType? stoneType) =>
        StoneSelector.DESTRUCTIBLE.checkStone(nextStone);
}
