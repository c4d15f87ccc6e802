namespace pellatrove.graphics.gfx;

/// <summary>A rune, which lights up when it leaves the board.</summary>
public class RuneGfx : ArmatureGfx
{
    public const string EFFECT_RUNE = "effectRune";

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
