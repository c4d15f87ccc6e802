/*
 * Gets the player from the server when online, and otherwise from local storage or, if that is
 * empty, from a saved template. Whichever way the player comes, LocalUserDataProcessor loads the
 * data, so its user matches the answer.
 */
using dorrel.console;
using pellatrove.domain;
using pellatrove.localProgress;
using pellatrove.localProgress.user;
using pellatrove.misc;
using vantex.errors;

namespace pellatrove.net.methods;

/// <summary>Asks for the player.</summary>
public class MethodUserGet : Method
{
    const string CHANNEL = "UserGet";

    public MethodUserGet() : base("user.get") => _maxTries = MULTI_TRIES;

    public override bool updateLocalData => false;

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline())
        {
            Cc.logch(CHANNEL, "Game is online, load from network");
            // Null leaves the answer to the server; checkServerResponse then loads it.
            return null;
        }
        var store = LocalUserDataProcessor.getInstance();
        if (store.loadFromLocalData() is not { } player) return createPlayer(store);

        Cc.logch(CHANNEL, "Game is offline, load from local storage");
        // The data has just come from local storage, so it is not written back.
        store.loadFromResponse(player, updateLocalData: false);
        // A level that was left with the program is lost.
        store.user.checkReservedLives(true);
        return player;
    }

    /// <summary>
    /// Unlike the offline load, this one updates the local data too.
    /// </summary>
    public override void checkServerResponse(ValueMap data) =>
        LocalUserDataProcessor.getInstance().loadFromResponse(data, updateLocalData: true);

    static ValueMap createPlayer(LocalUserDataProcessor store)
    {
        Cc.logch(CHANNEL, "Game is offline, create from template");
        var player = LocalDataProcessor.getSavedResponse("user.template")
            ?? throw new Error("No user template ! Use Game->Resource Downloader to get dynamic resources");
        // These three marks are set before the load below, so the new player is stored with them.
        UserLocalTimestamp.updateLivesRestored(player, -1);
        UserLocalTimestamp.updateAllLocationsAdded(player, -1);
        UserLocalTimestamp.updateAllLevelsAdded(player, -1);
        store.loadFromResponse(player, updateLocalData: true);
        return player;
    }
}
