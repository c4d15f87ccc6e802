using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.speak;
using pellatrove.location;
using pellatrove.quorlin.location;

namespace pollywink.location;

/// <summary>Makes this game's locations.</summary>
public class PollywinkLocationFactory : LocationFactory
{
    public override ILocation createLocationObject(AssetsLibrary locationGraphics, LocationConfiguration locationConfig,
        List<LocationData> locations, LevelsManager levelsManager) =>
        new PollywinkLocation(locationGraphics, locationConfig, locations, levelsManager);

    public override void noAnimationsHandler(ILocation location) => location.addBubbleTouchHandler(null);

    public override void addLocationResources(List<LocationData> locations, LocationConfiguration conf, SpeakConfig? speakConfig)
    {
        foreach (var location in locations)
        {
            conf.locationResources.Add($"locations/locationPosters/location_icon_{location.location}.png");
            conf.locationResources.Add($"misc/posts/locations/location_{location.location}.jpg");
            conf.locationResources.Add($"locations_zip/location_{location.location}.zip");
        }
    }
}
