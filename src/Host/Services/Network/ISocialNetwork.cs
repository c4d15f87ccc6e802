namespace Platform;

/// <summary>The social network in which the player may have an account.</summary>
/// <remarks>Every question gets one answer, in a later frame.</remarks>
public interface ISocialNetwork
{
    /// <summary>False on computers that know of none.</summary>
    bool IsThere { get; }

    /// <summary>It can be asked.</summary>
    bool Started { get; }

    /// <summary>None while the player isn't logged in.</summary>
    NetworkToken? Token { get; }

    void Start(Action ready);

    /// <summary>Asks for more time with the same login.</summary>
    void RefreshToken(Action done);

    /// <summary>Lets the player say who he is. The token is there before the answer.</summary>
    /// <param name="toPublish">He is logged in, and allows the game to write in his name.</param>
    void Login(IReadOnlyList<string> permissions, bool toPublish, Action<LoginResult> done);

    void Logout();

    /// <summary>Asks for data, or publishes something.</summary>
    /// <param name="path">What is asked for, with its parameters.</param>
    /// <param name="form">What is published; none for a question.</param>
    /// <param name="done">Gets the answer, or else why there is none.</param>
    void Query(string path, IReadOnlyDictionary<string, string>? form, Action<string?, string?> done);

    /// <summary>Lets the player send a request to friends.</summary>
    /// <param name="data">For the game of those who get it.</param>
    void AskFriends(string message, IReadOnlyList<string> to, string title, string data, Action<string?> done);

    /// <summary>Lets the player show something to friends.</summary>
    void Share(SharedPost post, Action<string?> done);

    /// <summary>Notes that the player has paid for something.</summary>
    void Purchase(float price, string currency, IReadOnlyDictionary<string, object?> details);

    /// <summary>Notes that the player is in the game.</summary>
    void Activated();

    /// <summary>The link that has started the game; the empty text when there was none.</summary>
    void LaunchLink(Action<string?> done);

    /// <summary>The link that has led the player to the game for the first time.</summary>
    void InstallLink(Action<string?> done);
}

/// <summary>Shows that the player is logged in.</summary>
/// <param name="Text">Whoever has it can act as the player.</param>
public sealed record NetworkToken(string Text, string UserId, IReadOnlyList<string> Permissions, DateTimeOffset Until)
{
    /// <summary>Says nothing that doesn't belong into a log.</summary>
    public override string ToString() => $"until {Until:u}";
}

/// <param name="Error">None when all went well.</param>
public sealed record LoginResult(bool IsCancelled = false, string? Error = null);

/// <param name="To">The friend on whose page it stands; none for the player's own.</param>
/// <param name="Link">What opens when somebody touches it.</param>
/// <param name="Caption">Stands small below the title.</param>
/// <param name="Picture">Its address.</param>
/// <param name="Source">The address of a film or a sound.</param>
public sealed record SharedPost(string? To, string Link, string Title, string? Caption, string Text, string? Picture, string? Source = null);

/// <summary>What a request wants of those who get it.</summary>
public enum RequestAction
{
    /// <summary>It is their turn to play.</summary>
    Turn,
    AskFor,
    Send,
}
