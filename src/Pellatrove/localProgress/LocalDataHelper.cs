using Platform;

namespace pellatrove.localProgress;

/// <summary>Reads and writes the files in which answers of the server are kept.</summary>
[NotBuiltYet]
public static class LocalDataHelper
{
    public const string EMBED_FOLDER = "Dynamic/";

    const int HASH_LENGTH = 32;

    /// <summary>Decides the names of the files. Changing it after the release would lose them.</summary>
    public static string mode = "";

    /// <param name="embed">The answer that came with the program, not the one that was saved.</param>
    public static LocalResponseData? readResponse(string commandName, string domain, bool embed) =>
        embed && Host.Shipped.Text($"{EMBED_FOLDER}{domain}/{commandName}") is { Length: >= HASH_LENGTH } text
            ? new LocalResponseData(text[..HASH_LENGTH], text[HASH_LENGTH..])
            : null;

    public static void fixAndroidSaveData() { }
}
