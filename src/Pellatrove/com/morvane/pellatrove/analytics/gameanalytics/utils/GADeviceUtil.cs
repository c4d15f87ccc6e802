using com.morvane.pellatrove.analytics.gameanalytics.constants;
using pellatrove;
using pellatrove.domain;
using pellatrove.misc;

namespace com.morvane.pellatrove.analytics.gameanalytics.utils;

/// <summary>What the client wants to know of the device.</summary>
public interface IGADeviceUtil
{
    string getDeviceId();

    /// <summary>The record with which a session begins.</summary>
    ValueMap createInitialUserObject(string userId, string sessionId, string build, string sdkVersion);

    /// <summary>The time by the clock of the service, in whole seconds since 1970.</summary>
    double serverTime();

    void setServerTime(double serverTs);
}

/// <inheritdoc/>
public class GADeviceUtil : IGADeviceUtil
{
    /// <summary>No device that plays this game is older. The service refuses earlier times.</summary>
    public const double MIN_CLIENT_TS = 1418274202;

    protected string deviceId = "";

    /// <summary>How far the service's clock is ahead of the device's, in seconds.</summary>
    protected double _serverTime;

    public GADeviceUtil() => init();

    public virtual string getDeviceId() => deviceId;
    public virtual bool isMobileDevice() => false;

    public virtual ValueMap createInitialUserObject(string userId, string sessionId, string build, string sdkVersion) => new()
    {
        ["user_id"] = userId,
        ["session_id"] = sessionId,
        ["build"] = build,
        ["platform"] = PlatformInfo.getOs(),
        ["os_major"] = PlatformInfo.getOs(),
        ["sdk_version"] = sdkVersion,
    };

    public virtual double serverTime() => Math.Max(MIN_CLIENT_TS, Math.Floor(_serverTime + TimeUtil.localTimeSeconds));

    public virtual void setServerTime(double serverTs) => _serverTime = serverTs - TimeUtil.localTimeSeconds;

    /// <summary>The device keeps its first name for good.</summary>
    public virtual void init()
    {
        _serverTime = 0;
        var settings = new Cookie(GASharedObjectConstants.SHARED_OBJECT_ID);
        if (settings.has(GASharedObjectConstants.DEVICE_ID))
        {
            deviceId = settings.getString(GASharedObjectConstants.DEVICE_ID);
            return;
        }
        deviceId = GAUniqueIdUtil.createUnuqueId();
        settings.setString(GASharedObjectConstants.DEVICE_ID, deviceId);
        settings.flush();
    }
}
