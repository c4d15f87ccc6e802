namespace Platform;

/// <summary>The computer that the game runs on, and its other programs.</summary>
public interface IDevice
{
    /// <summary>Random, and the same in every run.</summary>
    string Id { get; }

    /// <summary>The code of the player's language, such as "ja" or "pt_br"; "en" for those that the game knows no word of.</summary>
    string Language { get; }

    /// <summary>The empty text when it isn't known.</summary>
    string Fact(DeviceFact which);

    /// <summary>Opens a web page or a letter in the player's own program; other links are refused.</summary>
    void OpenLink(string url);

    bool HasAppFor(string scheme);
}
