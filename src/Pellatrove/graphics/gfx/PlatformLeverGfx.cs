namespace pellatrove.graphics.gfx;

/// <summary>The lever that sets a platform going, and then waits for its next kind of stones.</summary>
public class PlatformLeverGfx : PlatformBtnGfx
{
    public new const string ASSET = "platform_lever";
    public new const string IDLE = "platformLever_";
    public new const string EXPLODE = "platformLever_explode_";
    public const string RECHARGE = "platformLever_recharge_";

    /// <summary>The stone's level after a hit, for when the lever has swung back.</summary>
    protected int _tempLevel;

    /// <summary>After it has set off its platform it counts anew, and has no hits left to show.</summary>
    public override bool needSetCurrentLevel => _data is not { recharge: true };

    public override void setPlatformGfx() => setGfx(ASSET, true, IDLE + getType());

    public virtual string getPreviousType() => nameOf(_data?.previousActiveType?.stoneType);

    public override void stoneLevel(int level) => _tempLevel = level;

    public override void explode()
    {
        if (_data is { recharge: true }) play(RECHARGE + getPreviousType(), rechargeComplete);
        else play(EXPLODE + getType(), explodeComplete);
    }

    public virtual void rechargeComplete()
    {
        if (_level < _tempLevel) setLevel(_tempLevel);
        _tempLevel = 0;
        explodeComplete();
    }

    public override void explodeComplete() => start(IDLE + getType());

    public override IStoneGfx? clone() => cloneInto(new PlatformLeverGfx());
}
