using pellatrove.domain.scenarios;
using pellatrove.misc;

namespace pellatrove.domain;

/// <summary>The settings of the game that the server gives.</summary>
[NotBuiltYet]
public class GameConfig : IParse
{
    /// <summary>The names of the languages that the game speaks, by their codes.</summary>
    public ValueMap? languagesList { get; private set; }

    public ScenarioProcessor storyTexts { get; } = new();

    /// <summary>Coins for the first login to the social network.</summary>
    public int rewardsForFacebookLogin { get; private set; }

    public virtual void parse(ValueMap data)
    {
        languagesList = data["languages"] as ValueMap;
        rewardsForFacebookLogin = ValueForm.toInt(data["rewardsForFacebookLogin"]);
    }
}
