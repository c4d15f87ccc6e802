/*
 * Sends the player's text as user.saveFeedback, held in a field of its own instead of _params.
 */
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Brings what the player thinks of the game.</summary>
public class MethodSaveFeedback(string? feedback) : Method("user.saveFeedback")
{
    /// <summary>
    /// Null becomes an empty string, so the key has a text.
    /// </summary>
    protected readonly string _feedback = feedback ?? "";

    public override bool updateLocalData => false;

    public override void addParamsIntoDictionary(ValueMap map) => map["feedback"] = _feedback;

    public override void addVersionParamsIntoDictionary(ValueMap map) { }
}
