using System.Globalization;
using vantex.events;

namespace pellatrove.domain;

/// <summary>News of the player's profile, sent on the repository.</summary>
public class UserEvent(string eventType, List<object?>? @params = null) : Event(eventType)
{
    public const string UPDATED = "userUpdated";

    /// <summary>Every second while lives come back, with the seconds until the next one.</summary>
    public const string LIFE_TIME_CHANGED = "userLifeTimeChanged";

    public const string COINS_DATA_CHANGED = "coinsDataChanged";
    public const string PROFILE_TYPE_CHANGED = "profileTypeChanged";
    public const string UNLIMITED_LIVES_EXPIRED = "unlimitedLivesExpired";
    public const string SHOP_PROFILE_TYPE_CHANGED = "shopProfileTypeChanged";

    public virtual List<object?>? @params { get; } = @params;

    public virtual int timeToRestoreSec => (int)Convert.ToDouble(@params?[0], CultureInfo.InvariantCulture);
}
