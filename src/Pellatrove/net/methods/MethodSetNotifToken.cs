namespace pellatrove.net.methods;

/// <summary>Says where messages for this device go.</summary>
[NotBuiltYet]
public class MethodSetNotifToken(string? token) : Method("user.setNotifToken")
{
    public string? token { get; } = token;
}
