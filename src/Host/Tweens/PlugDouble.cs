/*
 * Moves a double from a start value by a stored difference. The start has to be set first, then
 * SetChangeVal derives changeVal from start and end, and only then can DoUpdate write the start
 * plus the eased share of changeVal. Relative values become absolute on the way, in startVal for
 * from-tweens and in SetChangeVal for others.
 */
using Platform;

namespace Marrish.Qarvel.Plugins.Core;

/// <summary>A track for properties of type double that can count its end value from the start value.</summary>
public class PlugDouble : ValueTrack
{
    public static readonly Type[] validPropTypes = [typeof(double)];
    public static readonly Type[] validValueTypes = [typeof(double)];

    public double typedStartVal;
    public double typedEndVal;
    public double changeVal;

    public PlugDouble(double p_endVal, bool p_isRelative = false)
        : base(null, p_isRelative)
    {
        typedEndVal = p_endVal;
    }

    public PlugDouble(double p_endVal, int p_easeType, bool p_isRelative = false)
        : this(p_endVal, Easing.Curve(p_easeType), p_isRelative)
    {
    }

    public PlugDouble(double p_endVal, EaseCurve p_easeAnimCurve, bool p_isRelative)
        : base(p_easeAnimCurve, p_isRelative)
    {
        typedEndVal = p_endVal;
    }

    public override object startVal
    {
        get => typedStartVal;
        set => typedStartVal = IsRelative && IsFrom ? typedEndVal + (double)value : (double)value;
    }

    public override object endVal { get => typedEndVal; set => typedEndVal = (double)value; }

    public override void SetChangeVal()
    {
        // Changes the end itself, so a second call would add the start again: start 10 and end 5
        // give end 15 and a change of 5.
        if (IsRelative && !IsFrom)
            typedEndVal += typedStartVal;
        changeVal = typedEndVal - typedStartVal;
    }

    /// <summary>
    /// Shifts the whole motion, as DoUpdate ignores the end: start 0, change 10 and 2 steps give 20
    /// to 30.
    /// </summary>
    public virtual void SetIncremental(int p_diffIncr) => typedStartVal += p_diffIncr * changeVal;

    public virtual void SetIncrementalRestart()
    {
        var before = typedStartVal;
        startVal = Read();
        typedEndVal = typedStartVal + (typedStartVal - before);
    }

    public virtual float GetSpeedBasedDuration(float p_speed) => Math.Abs((float)changeVal / p_speed);

    public override void DoUpdate(float p_totElapsed)
    {
        var value = (float)typedStartVal + (float)changeVal * Eased(p_totElapsed);
        Write(Settings.PixelPerfect ? Math.Truncate(value) : value);
    }

    protected internal override bool Serves(Type propertyType) => Array.IndexOf(validPropTypes, propertyType) >= 0;
}
