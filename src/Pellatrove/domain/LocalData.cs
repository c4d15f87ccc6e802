using System.Globalization;
using pellatrove.domain.singleton;
using pellatrove.game;

namespace pellatrove.domain;

/// <summary>Small values that belong to the device and not to the player. All writes of a frame reach the disk together.</summary>
public class LocalData : ISingleton
{
    public const string ANIMATE_NEW_CLOUD = "animate_new_cloud";
    public const string MUSIC_TOGGLE = "music_toggle";
    public const string SOUND_TOGGLE = "sound_toggle";
    public const string SEND_REQUEST_FRIEND = "send_request_friend";
    public const string DATA_OF_LAST_POSTING = "data_of_last_posting";
    public const string GET_BOOST_HELP = "get_boost_help";
    public const string CHECK_FS = "check_fs";
    public const string SESSION_ID = "session_id";
    public const string SESSION_LENGTH = "session_length";
    public const string SESSION_TIME = "session_time";
    public const string LAST_SESSION_END_TIME = "last_session_end_time";
    public const string SESSION_NUM = "session_num";
    public const string FIRST_SESSION_PASS_FLAG = "first_session_pass_flag";
    public const string LANGUAGE = "language";
    public const string NOTIFICATIONS_DISABLED = "notifications_disabled";
    public const string FIRST_SESSION_DATE = "first_session_date";
    public const string SESSION_DAILYBONUSREWARD = "session_dailyBonusReward";
    public const string SESSION_DAILYBONUSSTAGE = "session_dailyBonusStage";
    public const string SESSION_DAILYBONUSTIME = "session_dailyBonusTime";
    public const string LAST_SESSION_PAUSED = "last_session_paused";

    /// <summary>The name of a parameter follows.</summary>
    public const string LAST_SESSION_ = "LAST_SESSION_";

    const string DEFAULT_PREFIX = "configurator";

    static LocalData? _instance;

    protected Cookie _cookie = new(ApplicationConfig.getInstance().appId ?? DEFAULT_PREFIX);

    public LocalData() => SingletonManager.getInstance().addSingleton(this);

    public static LocalData getInstance() => _instance ??= new LocalData();

    public virtual void destroy() => _instance = null;

    public virtual bool has(string pName) => _cookie.has(pName);

    /// <summary>0 when there is none; so with the others: 0 and the empty text.</summary>
    public virtual double getFloat(string id) =>
        double.TryParse(_cookie.getString(id), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : _cookie.getFloat(id);

    public virtual int getInt(string id) => _cookie.getInt(id);

    public virtual string getString(string id) => _cookie.getString(id);

    public virtual void setInt(string id, int val)
    {
        _cookie.setInt(id, val);
        save();
    }

    /// <summary>Kept as text, because times in milliseconds need every digit.</summary>
    public virtual void setFloat(string id, double val)
    {
        _cookie.setString(id, val.ToString("R", CultureInfo.InvariantCulture));
        save();
    }

    public virtual void setString(string id, string val)
    {
        _cookie.setString(id, val);
        save();
    }

    /// <summary>Saves in the next frame.</summary>
    public virtual void save()
    {
        Delayed.killCallsTo(flush);
        Delayed.call0(0, flush);
    }

    /// <summary>Saves at once, for those who may have no next frame.</summary>
    public virtual void manualFlush()
    {
        Delayed.killCallsTo(flush);
        _cookie.flush();
    }

    public virtual void flush() => _cookie.flush();

    /// <summary>Deletes all settings on the device, not only these.</summary>
    public virtual void clear() => _cookie.deleteAll();
}
