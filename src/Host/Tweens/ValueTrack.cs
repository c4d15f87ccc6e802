namespace Platform;

/// <summary>The way of one number of a tween's target from its start to its end value.</summary>
public abstract class ValueTrack
{
    readonly EaseCurve? _ownEase;
    NamedNumber _number = null!;

    /// <param name="ease">A curve of its own in place of the tween's.</param>
    protected ValueTrack(EaseCurve? ease = null, bool isRelative = false)
    {
        _ownEase = ease;
        IsRelative = isRelative;
    }

    /// <summary>The end value counts from the start value.</summary>
    protected bool IsRelative { get; }

    protected bool IsFrom => Owner.IsFrom;
    protected TweenSettings Settings => Owner.Settings;
    protected Tween Owner { get; private set; } = null!;

    public abstract object startVal { get; set; }
    public abstract object endVal { get; set; }

    /// <summary>Called once both values are known.</summary>
    public virtual void SetChangeVal()
    {
    }

    /// <summary>Writes the value that belongs to this time within a loop.</summary>
    public abstract void DoUpdate(float p_totElapsed);

    protected internal virtual bool Serves(Type propertyType) => true;

    protected double Read() => _number.Read(Owner.Target);

    protected void Write(double value) => _number.Write(Owner.Target, value);

    /// <summary>The part of the way, 0 to 1, that belongs to this time; some curves leave that range on the way.</summary>
    protected float Eased(float elapsed)
    {
        var time = Owner.LoopSeconds > 0 ? elapsed / Owner.LoopSeconds : 1;
        if (time is <= 0 or >= 1)
            return time <= 0 ? 0 : 1;
        var curve = _ownEase ?? Easing.Curve(Settings.Ease);
        return curve(time, Settings.Overshoot, Settings.Period);
    }

    internal ValueTrack For(Tween owner, NamedNumber number)
    {
        var track = (ValueTrack)MemberwiseClone();
        (track.Owner, track._number) = (owner, number);
        return track;
    }

    internal void ReadValues()
    {
        object present = Read();
        if (IsFrom)
            (endVal, startVal) = (present, endVal);
        else
            startVal = present;
        SetChangeVal();
    }
}
