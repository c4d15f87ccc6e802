using System.Collections.Generic;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.location;

namespace pellatrove.quorlin.location;

/// <summary>The picture of a group of locations on the map.</summary>
[NotBuiltYet]
public class Location(
    AssetsLibrary? locationGraphics, LocationConfiguration locationConfig, List<LocationData> locations, LevelsManager levelsManager)
    : ILocation
{
    public AssetsLibrary? locationGraphics { get; } = locationGraphics;
    public LocationConfiguration locationConfig { get; } = locationConfig;
    public List<LocationData> locations { get; } = locations;
    public LevelsManager levelsManager { get; } = levelsManager;
}
