/*
 * Notes in the local store that a location's cat was shown, online or not, and answers with the
 * updated record. Once the server has answered without an error, checkServerResponse marks that
 * record as synced.
 */
using dorrel.console;
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells that the player has seen who lives in a location.</summary>
public class MethodLocationCatShowed : LocationMethod
{
    public MethodLocationCatShowed(int location) : base("location.catShowed", location)
    {
        _maxTries = MULTI_TRIES;
        _delayed = true;
    }

    static LocalUserLocationsProcessor locations => LocalUserDataProcessor.getInstance().locations;

    public override ValueMap? emulateServerResponse()
    {
        locations.updateCatShowed(location, true);
        return makeResponse(new ValueMap { ["location"] = locations.findLocation(location) });
    }

    public override void checkServerResponse(ValueMap data)
    {
        // After an error the record keeps its state, and a location without a local record is
        // passed over.
        if (data.ContainsKey("error")) Cc.warnch(method, "Bad data recieved");
        else if (locations.findLocation(location) != null) locations.makeLocationSynced(location);
    }
}
