using dorrel.console;
using pellatrove.misc;

namespace pellatrove.localProgress;

/// <summary>Keeps answers of the server, so that the game goes on without it.</summary>
public static class LocalDataProcessor
{
    public const string DOMAIN_COMMANDS = "commands";
    public const string DOMAIN_LEVELS = "levels";

    /// <summary>What goes into the digest of a file, and which only the game and the server know.</summary>
    public static string KEY => IntegrityKey.value;

    /// <summary>Whether anything is saved, and whole answers are given back.</summary>
    public static bool enabled;

    /// <summary>The saved answer, or else the one that came with the program.</summary>
    public static ValueMap? getSavedResponse(string commandName) =>
        enabled ? read(commandName, embed: false) ?? read(commandName, embed: true) : null;

    /// <returns>Whether it is saved.</returns>
    public static bool updateSavedResponse(string commandName, ValueMap response) => updateSavedResponses([(commandName, response)]);

    /// <summary>The same for answers that belong together: all are saved, or none.</summary>
    public static bool updateSavedResponses(List<(string commandName, ValueMap response)> answers)
    {
        if (!enabled) return false;

        var texts = new List<(string, string, string)>();
        foreach (var (commandName, response) in answers)
        {
            if (JsonExtension.toJson(response) is not { } json)
            {
                Cc.error($"LocalDataProcessor.updateSavedResponse :: {commandName} can't be written as JSON");
                return false;
            }
            texts.Add((commandName, calcKey(json), json));
        }
        return LocalDataHelper.writeResponses(DOMAIN_COMMANDS, texts);
    }

    /// <summary>The answer without looking whether it is whole.</summary>
    public static ValueMap? forceGetResponse(string commandName, bool embed) =>
        JsonExtension.jsonToDictionary(forceGetRawResponce(commandName, embed));

    public static string? forceGetRawResponce(string commandName, bool embed) =>
        LocalDataHelper.readResponse(commandName, DOMAIN_COMMANDS, embed)?.json;

    public static string calcKey(string data) => Md5Extension.encode(KEY + data);

    /// <summary>Deletes everything that was saved.</summary>
    public static void resetCache()
    {
        if (enabled) LocalDataHelper.resetCache();
    }

    static ValueMap? read(string commandName, bool embed)
    {
        if (LocalDataHelper.readResponse(commandName, DOMAIN_COMMANDS, embed) is not { } data) return null;
        if (data.hash == calcKey(data.json)) return JsonExtension.jsonToDictionary(data.json);
        Cc.error("LocalDataProcessor.getSavedResponse :: hash doesn't match " + commandName);
        return null;
    }
}
