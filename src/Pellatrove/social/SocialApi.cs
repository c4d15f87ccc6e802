namespace pellatrove.social;

/// <summary>The way to the active social network.</summary>
[NotBuiltYet]
public class SocialApi : ISocialApi
{
    static readonly SocialApi INSTANCE = new();

    public string? network => null;

    public static ISocialApi getInstance() => INSTANCE;
}
