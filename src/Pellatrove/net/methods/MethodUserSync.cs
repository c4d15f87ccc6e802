namespace pellatrove.net.methods;

/// <summary>Brings what the player has done offline.</summary>
[NotBuiltYet]
public class MethodUserSync(bool forceSync) : Method("user.sync")
{
    public bool forceSync { get; } = forceSync;
}
