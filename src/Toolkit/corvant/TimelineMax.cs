namespace corvant;

/// <summary><see cref="TimelineLite"/> under a second name.</summary>
public class TimelineMax(object? prms = null) : TimelineLite(prms);
