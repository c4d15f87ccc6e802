namespace pellatrove.social;

/// <summary>A social profile, of the player or of a friend.</summary>
[NotBuiltYet]
public class SocialUser(string? userId = null, string? firstName = null, string? lastName = null, string? photo = null)
{
    public string? userId = userId;
    public string? firstName = firstName;
    public string? lastName = lastName;

    /// <summary>The address of the picture.</summary>
    public string? photo = photo;

    public int level;
}
