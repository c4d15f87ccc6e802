using dorrel.console;
using injection;
using pellatrove.game;
using pellatrove.graphics;

namespace pellatrove.booster;

/// <summary>Takes all stones of a colour. On a bonus stone, it does what a swap of that stone with a super does.</summary>
public class BonusLollipopHandler : BonusAimHandler
{
    [Injected] protected BonusProcessor _bponusProcessor;

    public override string? cursor => CursorManager.LOLLIPOP_CURSOR;

    public override bool prepare(BoosterController controller)
    {
        Cc.debugch(CHANNEL, "lollipop::prepare");
        return base.prepare(controller);
    }

    public override void handle()
    {
        Cc.debugch(CHANNEL, "lollipop::handle");
        base.handle();
        _ed.dispatchEvent(new GameEvent(GameEvent.DEACTIVATE_INTERACTION, true));
        useWand();
        _controller?.useEnd();
    }

    public virtual void useWand()
    {
        if (_controller == null || _stone is not { } stone) return;

        var (stones, effect) = (getStones(), getExplosionEffect());
        _fieldWrapper.field.startMove();
        explode(stones, new Combination(centreAt(stone), horizontal: stones, effect: effect, fromBooster: true));
    }

    public virtual List<GameStone> getStones()
    {
        var stone = _stone!;
        if (stone.effect == StoneEffect.SUPER) return _bponusProcessor.selectSuperWithSuperTargets();
        if (stone.effect == StoneEffect.ICE_CREAM) return _bponusProcessor.selectIceCreamWithSuperTargets();
        if (stone.effect == StoneEffect.BOMB) return [.. _bponusProcessor.superBombStones(stone, 2), stone];
        if (StoneEffect.isLine(stone.effect)) return [.. _bponusProcessor.superLineStones(stone), stone];
        if (stone.effect == StoneEffect.SQUARE) return [.. _bponusProcessor.superSquareStones(stone), stone];
        if (stone.effect == StoneEffect.DIAGONAL) return [.. _bponusProcessor.superDagonalStones(stone), stone];
        return _bponusProcessor.selectByTargetType(stone);
    }

    public virtual ExplosionEffect getExplosionEffect() =>
        _stone!.effect == StoneEffect.SUPER ? ExplosionEffect.LOLLIPOP_SUPER
        : _stone.effect == StoneEffect.ICE_CREAM ? ExplosionEffect.LOLLIPOP_ICE_CREAM
        : ExplosionEffect.LOLLIPOP;

    public override void clear()
    {
        Cc.debugch(CHANNEL, "lollipop::clear");
        base.clear();
    }

    protected override bool suits(GameStone stone) => !stone.isSand && stone.inkElementLevel < 2
        && (stone.stoneType.regular || stone.effect == StoneEffect.SUPER || stone.effect == StoneEffect.ICE_CREAM);
}
