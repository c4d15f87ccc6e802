using System.Linq;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.social.fb;

/// <summary>The network whose players know each other by name.</summary>
[NotBuiltYet]
public class FbMobileApi
{
    /// <summary>The permission to post in the player's name.</summary>
    public const string PUBLISH_ACTIONS = "publish_actions";

    const int YEAR_LENGTH = 4;

    /// <summary>Reads what the network says of a person.</summary>
    public virtual SocialUser parseProfile(ValueMap data)
    {
        var profile = new SocialUser(data.text("id") ?? "0", data.text("first_name"), data.text("last_name"), picture(data))
        {
            year = year(data.text("birthday")),
            canPayWithMobile = data["canPayWithMobile"] is true,
            gender = data.ContainsKey("gender") && data.text("gender") != "male" ? 1 : 0,
            inGame = data.flag("installed"),
        };
        if (data.part("currency") is { } currency) profile.exchangeRate = new ExchangeRate(currency);
        if (data["is_eligible_promo"] is true or 1.0) profile.isEligiblePromo = true;
        return profile;
    }

    static string? picture(ValueMap data) => data.part("picture")?.part("data")?.text("url");

    /// <summary>The network leaves it out for who doesn't want it known.</summary>
    static int year(string? birthday) =>
        ValueForm.leadingInteger((birthday ?? "").Split('/').LastOrDefault(static part => part.Length == YEAR_LENGTH));
}
