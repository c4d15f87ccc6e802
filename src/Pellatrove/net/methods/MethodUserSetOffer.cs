using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Gives the player a special offer, for developers. Numbers below 1 are left to the server.</summary>
public class MethodUserSetOffer(string offerType, int offerStage, int userProfile, int dayNum) : Method("user.setOffer")
{
    protected string _offerType = offerType;
    protected int _offerStage = offerStage, _userProfile = userProfile, _dayNum = dayNum;

    public override bool wrapInCommand => false;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["offerType"] = _offerType;
        if (_offerStage > 0) map["offerStage"] = _offerStage;
        if (_userProfile > 0) map["userProfile"] = _userProfile;
        if (_dayNum > 0) map["dayNum"] = _dayNum;
    }
}
