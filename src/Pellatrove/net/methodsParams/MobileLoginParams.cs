namespace pellatrove.net.methodsParams;

/// <summary>What the login sends.</summary>
public class MobileLoginParams : MethodParams
{
    public string? deviceId, pushToken, fbToken;

    /// <summary>Milliseconds since 1970.</summary>
    public double installDateUTC;
}
