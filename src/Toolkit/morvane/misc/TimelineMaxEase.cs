using corvant;

namespace morvane.misc;

/// <summary><see cref="TimelineMax"/> under a third name.</summary>
public class TimelineMaxEase(object? prms = null) : TimelineMax(prms);
