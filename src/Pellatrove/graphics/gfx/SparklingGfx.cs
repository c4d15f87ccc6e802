using pellatrove.graphics.pools;

namespace pellatrove.graphics.gfx;

/// <summary>The picture of a stone that is a bonus in its own right, and sparkles.</summary>
public abstract class SparklingGfx : ArmatureGfx
{
    public const string BONUS_GRAPHICS = "effectMagicIdle";

    protected ArmaturePoolObject? _bonus;

    public override bool hasExplodeAnimation() => true;

    public override void advanceTime(float time)
    {
        base.advanceTime(time);
        _bonus?.armature.advanceTime(time);
    }

    public override void destroy()
    {
        destroyArmature(_bonus);
        _bonus = null;
        base.destroy();
    }

    public virtual void createBonus() => _bonus ??= createArmature(BONUS_GRAPHICS, null, playing: true);
}
