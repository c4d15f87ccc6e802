namespace pellatrove.net.methods;

/// <summary>Brings the log of this device.</summary>
[NotBuiltYet]
public class MethodSendDeviceLog(string type) : Method("device.log")
{
    public string type { get; } = type;
}
