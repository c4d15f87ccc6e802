/*
 * Builds the location.requirements call by adding the network to the parameters that
 * LocationMethod has made; the base method writes the rest of the map.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks what a location needs to be opened.</summary>
public class MethodLocationRequirements : LocationMethod
{
    public MethodLocationRequirements(string network, int location) : base("location.requirements", location) => _params!.network = network;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        base.addParamsIntoDictionary(map);
    }
}
