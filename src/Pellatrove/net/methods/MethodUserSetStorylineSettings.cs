/*
 * Sends the storyline choice as user.setStorylineSettings and applies it to the local user as
 * well.
 */
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells whether the player wants to see the scenes of the story.</summary>
public class MethodUserSetStorylineSettings : Method
{
    public MethodUserSetStorylineSettings(bool show) : base("user.setStorylineSettings") => setParams(new MethodParams { show = show });

    public override void addParamsIntoDictionary(ValueMap map) => map["show"] = _params!.show;

    public override ValueMap? emulateServerResponse()
    {
        // The local user changes here whether the game is online or not, and the empty answer
        // carries no value back.
        LocalUserDataProcessor.getInstance().user.updateParam("showStoryline", _params!.show);
        return makeResponse(new ValueMap());
    }
}
