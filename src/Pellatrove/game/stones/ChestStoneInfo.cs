namespace pellatrove.game.stones;

/// <summary>A chest: it drops something on every hit and goes when it has dropped as often as it should.</summary>
public class ChestStoneInfo : FixedStoneInfo
{
    public override bool canExplode() => _stone.explodedCount < _stone.getTotalLevel();

    public override bool isDestroyed() =>
        _stone.chestData is { cycleCount: > 0 } chest && chest.cycleCount == chest.cycle && base.isDestroyed();
}
