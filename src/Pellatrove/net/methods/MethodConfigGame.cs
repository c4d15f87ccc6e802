/*
 * Requests the game's settings and keeps a usable answer for offline play. Online, the server's
 * answer is checked and may be saved under the method's name; offline, that saved answer is
 * returned, and having none throws an error.
 */
using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.localProgress;
using pellatrove.misc;
using vantex.errors;

namespace pellatrove.net.methods;

/// <summary>Asks for the settings of the game.</summary>
public class MethodConfigGame : Method
{
    const string SAVED = "config.game";

    public MethodConfigGame() : base(SAVED)
    {
        _maxTries = MULTI_TRIES;
        _delayed = true;
    }

    public override bool updateLocalData => false;

    public override ValueMap? emulateServerResponse() => isOnline()
        ? null
        : LocalDataProcessor.getSavedResponse(SAVED)
            ?? throw new Error("No config.game response ! Use Game->Resource Downloader to get dynamic resources");

    public override void checkServerResponse(ValueMap data)
    {
        // The current config object goes along with the delayed call, so that keepIfUsed can tell
        // whether it has been replaced by then.
        if (data.ContainsKey("error") || data.part("response") == null) Cc.warnch(method, "Bad data recieved");
        else Delayed.call2(0, keepIfUsed, data, Repository.getInstance().gameConfig);
    }

    /// <summary>Settings that the game can't read would keep it from ever starting again.</summary>
    static void keepIfUsed(ValueMap data, GameConfig before)
    {
        // If the config is still the same, the new settings weren't taken over, and the earlier
        // saved answer stays.
        if (Repository.getInstance().gameConfig != before) LocalDataProcessor.updateSavedResponse(SAVED, data);
    }
}
