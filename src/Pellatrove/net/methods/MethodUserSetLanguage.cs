/*
 * Sends the chosen language as user.setLanguage, with MULTI_TRIES tries.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells the player's language.</summary>
public class MethodUserSetLanguage : Method
{
    public MethodUserSetLanguage(string lang) : base("user.setLanguage")
    {
        _maxTries = MULTI_TRIES;
        setParams(new MethodParams { lang = lang });
    }

    public override void addParamsIntoDictionary(ValueMap map) => map["lang"] = _params!.lang;

    /// <summary>
    /// Online or not, this gives an answer that repeats the language, as isOnline is not asked.
    /// </summary>
    public override ValueMap? emulateServerResponse() => makeResponse(new ValueMap { ["lang"] = _params!.lang });
}
