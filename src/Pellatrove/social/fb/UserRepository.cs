using pellatrove.domain;

namespace pellatrove.social.fb;

/// <summary>The friends whom the social network has named, whether they play or not.</summary>
public static class UserRepository
{
    /// <summary>In the order in which they were named.</summary>
    static OrderedDictionary<string, SocialUser> USERS = [];

    /// <param name="overwrite">Replaces a profile that is known already.</param>
    public static void registerUser(SocialUser profile, bool overwrite)
    {
        if (overwrite || !USERS.ContainsKey(profile.userId!)) USERS[profile.userId!] = profile;
    }

    /// <summary>For the player's own id, the player's own profile.</summary>
    public static SocialUser? findUser(string? id)
    {
        if (id == null || !USERS.TryGetValue(id, out var found)) return null;
        return id == SocialApi.getInstance().currentUserId ? Repository.getInstance().socialUser : found;
    }

    public static List<SocialUser> selectSocialUsers(List<object?> ids) =>
        [.. ids.Select(static id => findUser(id as string)).OfType<SocialUser>()];

    /// <param name="count">At most so many; 0 or less for all.</param>
    public static List<SocialUser> selectUsers(Func<SocialUser, bool>? condition = null, int count = 0)
    {
        var found = USERS.Keys.Select(findUser).OfType<SocialUser>().Where(condition ?? (static _ => true));
        return [.. count > 0 ? found.Take(count) : found];
    }

    public static List<string> selectUserIds(Func<SocialUser, bool>? condition = null) =>
        selectUsers(condition).ConvertAll(static user => user.userId!);

    public static void setNotInGame(List<string> ids)
    {
        foreach (var user in ids.Select(findUser).OfType<SocialUser>()) user.inGame = false;
    }

    public static OrderedDictionary<string, SocialUser> allUsers() => USERS;

    public static void unregisterAllUsers() => USERS = [];
}
