/*
 * Asks for user.getSocialInfo as a delayed call and saves the answer under the method's name.
 */
using pellatrove.domain;
using pellatrove.localProgress;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for what the social network says about the player.</summary>
public class MethodUserSocialParams : Method
{
    public MethodUserSocialParams() : base("user.getSocialInfo") => _delayed = true;

    public override bool updateLocalData => false;

    /// <summary>
    /// Only a game that is online and not mobile waits for the server; on mobile the answer is
    /// empty even when online.
    /// </summary>
    public override ValueMap? emulateServerResponse() =>
        isOnline() && !Repository.getInstance().isMobile ? null : makeResponse(new ValueMap());

    public override void checkServerResponse(ValueMap data) => LocalDataProcessor.updateSavedResponse(method, data);
}
