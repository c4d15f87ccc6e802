namespace Platform;

/// <summary>The track of every property that is given a plain end value.</summary>
sealed class NumberTrack(double end) : ValueTrack
{
    double _start;
    double _end = end;

    public override object startVal { get => _start; set => _start = (double)value; }
    public override object endVal { get => _end; set => _end = (double)value; }

    public override void DoUpdate(float p_totElapsed) => Write(_start + (_end - _start) * Eased(p_totElapsed));
}
