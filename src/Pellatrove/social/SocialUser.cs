using pellatrove.domain;
using pellatrove.locale;

namespace pellatrove.social;

/// <summary>A social profile, of the player or of a friend.</summary>
public class SocialUser(string? userId = null, string? firstName = null, string? lastName = null, string? photo = null)
{
    /// <summary>Stands for a player who isn't signed in.</summary>
    public const string NOBODY = "adminId";

    public int scores;
    public string? userId = userId;
    public string? firstName = firstName;
    public string? lastName = lastName;

    /// <summary>The address of the picture.</summary>
    public string? photo = photo;

    /// <summary>The friend plays.</summary>
    public bool inGame;

    public int level;
    public bool online;

    /// <summary>0 also when nothing is known.</summary>
    public int gender;

    /// <summary>Of birth; 0 when it isn't known.</summary>
    public int year;

    public string? userAccessToken;
    public bool canPayWithMobile;

    /// <summary>The player's currency.</summary>
    public ExchangeRate exchangeRate = new();

    protected bool _isEligiblePromo;

    /// <summary>The network pays part of the first purchase.</summary>
    public virtual bool isEligiblePromo
    {
        get => _isEligiblePromo;
        set
        {
            _isEligiblePromo = value;
            Repository.getInstance().dispatchUserUpdate();
        }
    }

    /// <summary>The game's own profiles have the name of a text.</summary>
    public virtual string getName() => firstName != null && T.existsId(firstName) ? T.text(firstName) : firstName ?? "";

    /// <summary>For places where a whole name may be too long to be read.</summary>
    /// <param name="most">So many letters fit.</param>
    public static string shorten(string? name, int most) => name?.Length > most ? name[..(most - 1)].TrimEnd() + "…" : name ?? "";

    public virtual string getFullName() => $"{getName()} {lastName}";

    /// <summary>The same person, of whom nothing more is known.</summary>
    public virtual SocialUser clone() => new(userId, firstName, lastName, photo);

    /// <summary>False for the one that stands for a player who isn't logged in.</summary>
    public virtual bool isActualUser() => userId != NOBODY;

    public virtual string toString() => $"[{userId}|{firstName}|{(inGame ? "INGAME|" : "")}{year}|{photo}]";

    public override string ToString() => toString();
}
