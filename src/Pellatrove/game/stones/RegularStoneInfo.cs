using pellatrove.game.data;

namespace pellatrove.game.stones;

/// <summary>A coloured stone, plain or with a bonus. With a bomb it takes two hits: it fires on the first and goes on the second.</summary>
public class RegularStoneInfo : StoneInfo
{
    protected bool _delayed;

    public override void setEffect(StoneEffect? effect)
    {
        base.setEffect(effect);
        _delayed = StoneEffect.isDelayed(effect);
    }

    public override void updateLevel()
    {
        if (_delayed)
            _stone.setLevel(2);
        else if (_stoneType.regular)
            _stone.setLevel(1);
    }

    public override bool canExplode() => _delayed ? hitsGetThrough : base.canExplode();

    public override bool isDelayedExplosion() => _delayed && _stone.getTotalLevel() - _stone.explodedCount < 2;

    public override bool availableMarkExplode() => !(_delayed && hitsGetThrough) && base.availableMarkExplode();

    public override bool availableShuffle(GameStoneShuffleData data) =>
        data.stoneType.regular || (!_stone.mark && _effect == StoneEffect.NONE);

    bool hitsGetThrough => _stone.explodedCount > _stone.getBlockersLevel();
}
