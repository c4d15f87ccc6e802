using dorrel.console;
using pellatrove.domain;
using pellatrove.domain.answers;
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
    public override bool needsAnswer => true;

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline())
        {
            Cc.logch(CHANNEL, "Game is online, load from network");
            return null;
        }
        var store = LocalUserDataProcessor.getInstance();
        if (store.loadFromLocalData() is not { } player) return createPlayer(store);

        Cc.logch(CHANNEL, "Game is offline, load from local storage");
        store.loadFromResponse(player, updateLocalData: false);
        // A level that was left with the program is lost.
        store.user.checkReservedLives(true);
        return player;
    }

    /// <summary>The server may know less than the device. Then the player keeps what he has, and the server gets it.</summary>
    public override void checkServerResponse(ValueMap data)
    {
        var store = LocalUserDataProcessor.getInstance();
        var isAhead = data.response() is { } player && store.sync.keepProgress(player);
        store.loadFromResponse(data, updateLocalData: true);
        if (!isAhead) return;

        store.sync.setLocalChanged(true);
        ApiConnector.getInstance().bringProgress();
    }

    static ValueMap createPlayer(LocalUserDataProcessor store)
    {
        Cc.logch(CHANNEL, "Game is offline, create from template");
        var player = LocalDataProcessor.getSavedResponse("user.template")
            ?? throw new Error("No user template ! Use Game->Resource Downloader to get dynamic resources");
        UserLocalTimestamp.updateLivesRestored(player, -1);
        UserLocalTimestamp.updateAllLocationsAdded(player, -1);
        UserLocalTimestamp.updateAllLevelsAdded(player, -1);
        store.loadFromResponse(player, updateLocalData: true);
        return player;
    }
}

/// <summary>Asks for some of the player's values.</summary>
public class MethodUserGetCustomParams : PlainMethod
{
    /// <param name="names">None for the usual ones.</param>
    public MethodUserGetCustomParams(List<object?>? names = null)
        : base("user.getCustomParams", new MethodParams { params_list = names }) => disableVersionCheck();
}

/// <summary>Asks what the server has, before a sync. Without an answer the sync waits too, and the player need not hear of it.</summary>
public class MethodUserGetKnown : MethodUserGetCustomParams
{
    public override bool updateLocalData => false;

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        skipRequest();
        return ApiConnector.getInstance().makeNoInternetResponse();
    }
}

/// <summary>Asks for what the social network says about the player.</summary>
public class MethodUserSocialParams() : Method("user.getSocialInfo", delayed: true)
{
    public override bool updateLocalData => false;

    public override ValueMap? emulateServerResponse() =>
        isOnline() && !Repository.getInstance().isMobile ? null : makeResponse(new ValueMap());

    public override void checkServerResponse(ValueMap data) => LocalDataProcessor.updateSavedResponse(method, data);
}

/// <summary>Brings what the player has done offline. The answer says what the server knows better.</summary>
/// <param name="forceSync">Also when nothing has changed, as after the player has taken another account.</param>
public class MethodUserSync(bool forceSync) : Method("user.sync", tellsVersion: false)
{
    protected bool _forceSync = forceSync;
    protected ValueMap? _dataToSync;

    /// <summary>What the player has done stays on the device, and is brought again.</summary>
    public override bool needsAnswer => true;

    /// <summary>Brings it as soon as the game knows what the server has, if that matters.</summary>
    /// <param name="call">Sends a call, and gives its answer to who is named.</param>
    public static void bring(Action<Method, Action<ValueMap>> call, Action<ValueMap> callback)
    {
        if (LocalUserDataProcessor.getInstance().sync.mustAsk)
            call(new MethodUserGetKnown(), onBelongings);
        else
            call(new MethodUserSync(forceSync: false), callback);

        void onBelongings(ValueMap answer)
        {
            if (answer.response() is { } server) LocalUserDataProcessor.getInstance().sync.meet(server);
            call(new MethodUserSync(forceSync: false), callback);
        }
    }

    /// <summary>Gives the player what the server knows better.</summary>
    /// <returns>What that is, as <see cref="LocalSyncProcessor.applyDiff"/> says it; 0 for nothing.</returns>
    public static int applyAnswer(ValueMap answer)
    {
        var payload = answer.ContainsKey("response") ? answer.response() : answer;
        if (payload?.part("diff") is not { } diff) return 0;

        var store = LocalUserDataProcessor.getInstance();
        var found = store.sync.applyDiff(diff);
        store.flush();
        if (store.loadFromLocalData()?.response() is { } player) Repository.getInstance().setUser(player);
        return found;
    }

    public override void addParamsIntoDictionary(ValueMap map) => map["data"] = __isExecutionToString ? "(...)" : _dataToSync ??= readChanges();

    public override ValueMap? emulateServerResponse()
    {
        var isNeeded = _forceSync || LocalUserDataProcessor.getInstance().sync.needSync;
        if (isNeeded && readChanges() is { } changes)
        {
            if (!isOnline()) return ApiConnector.getInstance().makeNoInternetResponse();
            _dataToSync = changes;
            return null;
        }
        skipRequest();
        return makeResponse(new ValueMap());
    }

    public override void checkServerResponse(ValueMap data)
    {
        if (data.ContainsKey("response")) LocalUserDataProcessor.getInstance().sync.makeSynced(_dataToSync ?? []);
    }

    static ValueMap? readChanges() => LocalUserDataProcessor.getInstance().loadFromLocalDataForSync()?.response();
}

/// <summary>Copies another player over this one, for developers.</summary>
public class MethodUserCopy : PlainMethod
{
    /// <param name="env">The server from which he comes, if it is another one.</param>
    public MethodUserCopy(string socialId, string? env) : base("user.copy", new MethodParams { socialId = socialId, env = env }) =>
        _isAdmin = true;
}

/// <summary>Lets the player begin anew, for developers. What is saved on this device goes first.</summary>
public class MethodUserWipe(string? currentUserId, string? dbShard)
    : PlainMethod("user.wipe", new MethodParams { socialId = currentUserId, dbShard = dbShard == "" ? null : dbShard })
{
    public override ValueMap? emulateServerResponse()
    {
        if (Repository.getInstance().isMobile) LocalUserDataProcessor.getInstance().clearLocalUser();
        return null;
    }
}

/// <summary>Ties the player to an account in the social network.</summary>
public class MethodUserSetSocialId(string fbId, string? fbToken) : Method("user.setSocialId")
{
    protected string _fbId = fbId;
    protected string _fbToken = fbToken ?? "";

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["socialId"] = _fbId;
        map["userToken"] = _fbToken;
    }
}

/// <summary>Ends the player's unlimited lives, for developers.</summary>
public class MethodRemoveUnlimitedLives : Method
{
    public MethodRemoveUnlimitedLives() : base("user.removeUnlimitedLives") => _isAdmin = true;
}
