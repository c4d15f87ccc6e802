using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.domain.speak;
using pellatrove.location;

namespace pollywink.location;

/// <summary>Makes this game's locations.</summary>
[NotBuiltYet]
public class PollywinkLocationFactory : LocationFactory
{
    public override void addLocationResources(
        List<LocationData> locations, LocationConfiguration conf, SpeakConfig? speakConfig)
    { }
}
