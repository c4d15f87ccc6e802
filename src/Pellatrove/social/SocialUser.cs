using pellatrove.domain;
using pellatrove.locale;

namespace pellatrove.social;

/// <summary>A social profile, of the player or of a friend.</summary>
[NotBuiltYet]
public class SocialUser(string? userId = null, string? firstName = null, string? lastName = null, string? photo = null)
{
    const string NOBODY = "adminId";

    public string? userId = userId;
    public string? firstName = firstName;
    public string? lastName = lastName;

    /// <summary>The address of the picture.</summary>
    public string? photo = photo;

    /// <summary>The player's currency.</summary>
    public ExchangeRate exchangeRate = new();

    public int level;

    /// <summary>The friend plays.</summary>
    public bool inGame;

    /// <summary>The network pays part of the first purchase.</summary>
    public bool isEligiblePromo;

    /// <summary>The game's own profiles have the name of a text.</summary>
    public string getName() => firstName != null && T.existsId(firstName) ? T.text(firstName) : firstName ?? "";

    public string getFullName() => $"{firstName} {lastName}";

    /// <summary>False for the one that stands for a player who isn't logged in.</summary>
    public bool isActualUser() => userId != NOBODY;
}
