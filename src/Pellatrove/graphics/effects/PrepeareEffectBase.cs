using pellatrove.game;

namespace pellatrove.graphics.effects;

/// <summary>Shows a hit on what covers a stone, before the stone itself reacts.</summary>
public abstract class PrepeareEffectBase : BaseEffect
{
    public virtual void show(Explosion explosion, PrepareEffectData prepareData) { }

    public virtual StoneWrapper? getStoneWrapper(GameStone stone) => _stoneLayer.getStoneWrapper(stone);

    public virtual float duration() => 0;
}
