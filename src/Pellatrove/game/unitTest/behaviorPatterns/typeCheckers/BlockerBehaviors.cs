using pellatrove.domain;
using pellatrove.game.controllers;
using pellatrove.game.selector;

namespace pellatrove.game.unitTest.behaviorPatterns.typeCheckers;

/// <summary>Hits a chest.</summary>
public class ChestBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_CHEST;

    public override bool check(Combination combination) =>
        combination.stones.Exists(static stone => stone.stoneType == StoneType.CHEST);
}

/// <summary>Takes a key.</summary>
public class KeysBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_KEYS;

    public override bool check(Combination combination) =>
        combination.stones.Exists(static stone => stone.effect == StoneEffect.KEY);
}

/// <summary>Explodes near a horn.</summary>
public class HornBehavior : TypeCombinationChecker
{
    const int RADIUS = 3;

    public override int type => BehaviorData.TYPE_HORNS;

    protected virtual IStoneSelector wanted => StoneSelector.HORN;

    public override bool check(Combination combination)
    {
        var area = Area.radial(combination.stone.posX, combination.stone.posY, RADIUS, inRadius: 0);
        return field.selectStones(wanted, SelectType.ACTIVE_FIELD, area).Count > 0;
    }
}

/// <summary>Explodes near an inkwell.</summary>
public class InkwellBehavior : HornBehavior
{
    public override int type => BehaviorData.TYPE_INKWELL;

    protected override IStoneSelector wanted => StoneSelector.INKWELL;
}

/// <summary>Hits a stone that stands in the way.</summary>
public class BarriersBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_BARRIERS;

    public override bool check(Combination combination) => combination.stones.Exists(static stone =>
        stone.getStoneType().barrier || stone.getStoneType() == StoneType.SWIRL || stone.isSand);
}

/// <summary>Uncovers a poster, best one that is nearly free. The hints do without it.</summary>
public class PostersBehavior(PosterController posterController) : TypeCombinationChecker
{
    protected readonly PosterController _posterController = posterController;

    public override int type => BehaviorData.TYPE_POSTER;

    public override bool check(Combination combination)
    {
        var isHit = false;
        foreach (var stone in combination.stones)
        {
            if (field.getCell(stone.posX, stone.posY) is not { } cell || !cell.hasIce()) continue;
            if (_posterController.allPosters.Find(poster => poster.cells.ContainsKey(cell)) is not { } poster) continue;
            foreach (var part in poster.cells.Keys) combination.priority += part.iceLevel < 1 ? 3 : part.iceLevel == 1 ? 2 : 0;
            isHit = true;
        }
        return isHit;
    }
}

/// <summary>Any move, better when it hits much that covers the board, and further down.</summary>
public class RandomBehavior : TypeCombinationChecker
{
    public override int type => BehaviorData.TYPE_RANDOM;

    public override bool check(Combination combination)
    {
        foreach (var stone in combination.stones)
            if (stone.isBarrier() || stone.stoneType == StoneType.SWIRL || stone.getBlockersLevel() > 0) combination.priority++;
        combination.priority += combination.stone.posY / 3;
        return true;
    }
}
