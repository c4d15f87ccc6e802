namespace pellatrove.graphics.gfx;

/// <summary>A rune, which lights up when it leaves the board.</summary>
public class RuneGfx : ArmatureGfx
{
    public const string EFFECT_RUNE = "effectRune";
    public const string ACTIVE = "runeActive";

    protected string? _defaultLayer;

    /// <summary>The board goes on while the rune still leaves through its exit.</summary>
    public override double explodeDuration => base.explodeDuration / 2;

    public override float destroyPause => (float)base.explodeDuration / 2;

    public override string defaultLayer => _defaultLayer ?? base.defaultLayer;
    public override bool isConstantLayer => false;

    public override void explode() => playAnimation(new PlayAnimationData(EFFECT_RUNE, 0));

    public override bool hasExplodeAnimation() => true;

    public override void setDefaulLayer(string value) => _defaultLayer = value;

    public override double playAnimation(PlayAnimationData data)
    {
        start(data.animId);
        return double.NaN;
    }

    /// <summary>Glows for a moment. On its way out it has better things to do.</summary>
    public override double playEffect()
    {
        if (_armatureObj?.armature.animation is not { } animation || !animation.hasAnimation(ACTIVE) || animation.lastAnimationName == EFFECT_RUNE)
            return 0;
        start(ACTIVE);
        return animation.lastAnimationState.realTotalTime;
    }

    public virtual void updateBlocker(bool value) { }

    public override IStoneGfx? clone()
    {
        var copy = new RuneGfx();
        if (_id != null)
            copy.setGfx(_id, false, null);
        copy.setDefaulLayer(defaultLayer);
        return cloneInto(copy);
    }
}
