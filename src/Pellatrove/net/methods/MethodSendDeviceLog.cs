/*
 * Sends one of several logs as device.log, chosen by type: the old one, or the present one with a
 * flag for errors. Offline the request is skipped and a no-internet answer given.
 */
using dorrel.console;
using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Brings the log of this device. That of an error is kept until it has arrived.</summary>
public class MethodSendDeviceLog(string type) : LogMethod("device.log", type)
{
    const string ERROR = "err";
    const string OLD = "old";

    public string type => _type;

    public override void addParamsIntoDictionary(ValueMap map)
    {
        addSender(map);
        addIfKnown(map, "version", static () => VersionExtension.versionForLog);
        // For example, "old" reads the old log, while "err" reads the present one with isError
        // true.
        map["log"] = orMark(() => type == OLD ? NativeAppHelper.getOldLog() : Cc.getAllLogBinary(isError: type == ERROR));
    }

    public override ValueMap? emulateServerResponse()
    {
        if (isOnline()) return null;
        skipRequest();
        return ApiConnector.getInstance().makeNoInternetResponse();
    }

    public override void onImmediatelySent()
    {
        // Other types, and an offline device, leave the stored error log alone.
        if (type is ERROR or OLD && isOnline()) NativeAppHelper.deleteOldErrorLog();
    }
}
