namespace Platform;

/// <summary>The services through which a server reaches a device whose game doesn't run.</summary>
public interface IPush
{
    // One service speaks by itself. The first value says who it is.

    /// <summary>With the name of this device.</summary>
    event Action<object?, string>? TokenReceived;

    /// <summary>With the sender of a message that came while the game runs.</summary>
    event Action<object?, string>? MessageReceived;

    // Another one has to be asked.

    /// <returns>The name of this device, or none when it takes a while.</returns>
    string? Register();

    /// <summary>None until it is known.</summary>
    string? RegistrationId { get; }
}
