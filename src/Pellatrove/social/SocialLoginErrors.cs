namespace pellatrove.social;

/// <summary>Why the player isn't logged in.</summary>
public static class SocialLoginErrors
{
    public const string ERROR_LOGIN_CANCELED = "error_login_canceled";
    public const string ERROR_LOGIN_FACEBOOK_ERROR = "error_login_facebook_error";
}
