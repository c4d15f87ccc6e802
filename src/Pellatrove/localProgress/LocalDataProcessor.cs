using pellatrove.misc;

namespace pellatrove.localProgress;

/// <summary>Keeps answers of the server, so that the game goes on without it.</summary>
[NotBuiltYet]
public static class LocalDataProcessor
{
    public const string DOMAIN_COMMANDS = "commands";

    /// <summary>Whether anything is saved, and whole answers are given back.</summary>
    public static bool enabled;

    /// <summary>The saved answer, else the one that came with the program; none when it was changed or damaged.</summary>
    public static ValueMap? getSavedResponse(string commandName) =>
        enabled && LocalDataHelper.readResponse(commandName, DOMAIN_COMMANDS, embed: true) is { } data && data.hash == calcKey(data.json)
            ? JsonExtension.jsonToDictionary(data.json)
            : null;

    /// <summary>The answer without looking whether it is whole.</summary>
    public static ValueMap? forceGetResponse(string commandName, bool embed) =>
        JsonExtension.jsonToDictionary(forceGetRawResponce(commandName, embed));

    public static string? forceGetRawResponce(string commandName, bool embed) =>
        LocalDataHelper.readResponse(commandName, DOMAIN_COMMANDS, embed)?.json;

    public static string calcKey(string data) => Md5Extension.encode(IntegrityKey.value + data);
}
