namespace pellatrove.social;

/// <summary>A social profile, of the player or of a friend.</summary>
[NotBuiltYet]
public class SocialUser
{
    public int level;
}
