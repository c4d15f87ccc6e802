namespace pellatrove.quorlin.location;

/// <summary>What the map screen asks of the locations that it shows.</summary>
[NotBuiltYet]
public interface ILocation;
