namespace pellatrove.misc;

/// <summary>Knows whether the device is online.</summary>
[NotBuiltYet]
public static class InternetExtension
{
    public static bool isConnectionAvaliable => false;
}
