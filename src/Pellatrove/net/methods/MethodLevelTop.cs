/*
 * Builds the level.top call from FriendsMethod's parameters and a level number; offline it answers
 * with nobody().
 */
using System.Collections.Generic;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks how well the friends have played a level.</summary>
public class MethodLevelTop : FriendsMethod
{
    public MethodLevelTop(string? network, int levelNumber, List<string> friends) : base("level.top", network, friends)
    {
        _maxTries = MULTI_TRIES;
        // Added to the parameters that the base constructor has made, since setting new ones would
        // lose network and friends.
        _params!.lv = levelNumber;
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["network"] = _params!.network;
        map["lv"] = _params.lv;
        map["friends"] = _params.friends;
    }

    public override ValueMap? emulateServerResponse() => isOnline() ? null : nobody();
}
