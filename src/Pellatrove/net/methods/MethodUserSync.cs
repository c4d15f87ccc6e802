using pellatrove.domain.answers;
using pellatrove.localProgress.user;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Brings what the player has done offline. The answer says what the server knows better.</summary>
/// <param name="forceSync">Also when nothing has changed, as after the player has taken another account.</param>
public class MethodUserSync(bool forceSync) : Method("user.sync")
{
    protected bool _forceSync = forceSync;
    protected ValueMap? _dataToSync;

    /// <summary>What the player has done stays on the device, and is brought again.</summary>
    public override bool canBeRefused => true;

    public override void addVersionParamsIntoDictionary(ValueMap map) { }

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
        if (data.ContainsKey("response")) LocalUserDataProcessor.getInstance().sync.makeSynced();
    }

    static ValueMap? readChanges() => LocalUserDataProcessor.getInstance().loadFromLocalDataForSync()?.part("response");
}
