using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Asks for the reward of a film that the player has seen.</summary>
/// <param name="provider">Who showed it.</param>
/// <param name="item">The reward, as an item of the shop.</param>
public class MethodCheckVideoReward(string provider, string item, string transactionId) : LocalPurchaseMethod(nameOf(provider), item)
{
    protected string _item = item;
    protected string _transactionId = transactionId;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["item"] = _item;
        map["transactionId"] = _transactionId;
    }

    public override ValueMap? emulateServerResponse()
    {
        var answer = base.emulateServerResponse();
        if (answer?.part("response") is { } given) given["offline"] = true;
        return answer;
    }

    static string nameOf(string provider) => provider switch
    {
        "amazonAds" => "amazon.checkVideoReward",
        "audienceNetwork" => "fbAudience.checkVideoReward",
        "lifeStreetMedia" => "lifestreet.checkVideoReward",
        "unityAds" => "unityAds.checkVideoReward",
        _ => "",
    };
}
