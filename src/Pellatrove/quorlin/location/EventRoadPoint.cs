namespace pellatrove.quorlin.location;

/// <summary>The button of a level that brings a reward of the season's event.</summary>
[NotBuiltYet]
public class EventRoadPoint : LocationRoadPoint;
