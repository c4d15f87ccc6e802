namespace pellatrove.social;

/// <summary>The way to the active social network.</summary>
public static class SocialApi
{
    public static ISocialApi getInstance() => SocialMobileApi.getInstance();
}
