/*
 * Follows one session of play and sends a report at its start and its end. startSession opens it
 * and empties a shared map, which the send methods fill through setEndParam while the game runs.
 * endSession either sends the map or, on a pause, saves it to LocalData and leaves the session
 * open. After a pause, checkLastSessionPaused closes the session with the saved values, or
 * onReturnToGame carries it on with the absence taken out. Static fields hold the state, so there
 * is one session at a time.
 */
using System.Globalization;
using pellatrove.domain;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.ui;
using Platform;
using vantex.events;

namespace com.morvane.pellatrove.analytics;

/// <summary>The reports about the time from one start of the game to its end.</summary>
/// <remarks>
/// What the last one tells is gathered meanwhile. When the player goes away it is saved too, for he may be away so long that the
/// session counts as ended.
/// </remarks>
public static class SessionManager
{
    /// <summary>
    /// These names are keys of the report and, behind LAST_SESSION_, of the saved values too. A
    /// changed name no longer finds what was saved under the old one.
    /// </summary>
    public const string STATE = "Place";
    public const string ERROR = "ErrorList";
    public const string ERROR_DETAILS = "ErrorDetails";
    public const string ERROR_TYPE = "ErrorType";
    public const string ERROR_PLACE = "ErrorLevel";
    /// <summary>
    /// Only a name to ask with: setEndParam stores the text under the names of its pieces, so the
    /// map gets no entry called this.
    /// </summary>
    public const string REPLAY = "replay";
    public const string LOADING = "LoadingError";
    public const string LEVEL = "Level";
    public const string LIFECOUNT = "LifeCount";
    public const string TOTALCOINS = "TotalCoins";
    public const string COMPLETEDMAXLEVEL = "CompletedMaxLevel";
    public const string COMPLETEDREPLAY = "CompletedReplay";
    public const string PROGRESSATTEMPTS = "ProgressAttempts";
    public const string REPLAYATTEMPTS = "ReplayAttempts";
    public const string LOCATION = "Location";
    public const string SESSION_LENGTH = "SessionLength";
    public const string FIRST_SESSION = "FirstSession";
    public const string DAILY_REWARD = "DailyBonusRewards";
    public const string DAILY_STAGE = "DailyBonusStage";
    public const string DAILY_TIME = "DailyBonusTime";
    public const string PORTRAIT_ORIENTATION = "PortraitOrientation";
    public const string VIDEOADSGENERATEDMOVES = "VideoAdsGeneratedMoves";
    public const string VIDEOADSVIEWEDMOVES = "VideoAdsViewedMoves";
    public const string VIDEOADSGENERATEDLIVES = "VideoAdsGeneratedLives";
    public const string VIDEOADSVIEWEDLIVES = "VideoAdsViewedLives";
    public const string UPDATESHOW = "UpdateShow";

    /// <summary>
    /// Choose how a value is written to LocalData and read back. A bool is kept there as the int 0
    /// or 1.
    /// </summary>
    public const int DATA_TYPE_STRING = 1;
    public const int DATA_TYPE_INT = 2;
    public const int DATA_TYPE_FLOAT = 3;
    public const int DATA_TYPE_BOOL = 4;

    const int SECONDS_OF_HOUR = 3600;

    /// <summary>The service takes no longer texts, so a replay is sent in pieces.</summary>
    const int PIECE = 1000;
    const string PIECE_NAME = "Replay_";

    const int PORTRAIT_STEP = 5;

    /// <summary>
    /// A parameter that is missing here can still be put in the map and sent, but saveSessionEnd
    /// passes over it.
    /// </summary>
    static readonly OrderedDictionary<string, int> TYPES = new()
    {
        [STATE] = DATA_TYPE_STRING,
        [ERROR] = DATA_TYPE_STRING,
        [ERROR_DETAILS] = DATA_TYPE_STRING,
        [ERROR_TYPE] = DATA_TYPE_STRING,
        [ERROR_PLACE] = DATA_TYPE_INT,
        [REPLAY] = DATA_TYPE_STRING,
        [LOADING] = DATA_TYPE_BOOL,
        [LEVEL] = DATA_TYPE_INT,
        [LIFECOUNT] = DATA_TYPE_INT,
        [TOTALCOINS] = DATA_TYPE_INT,
        [COMPLETEDMAXLEVEL] = DATA_TYPE_INT,
        [COMPLETEDREPLAY] = DATA_TYPE_INT,
        [PROGRESSATTEMPTS] = DATA_TYPE_INT,
        [REPLAYATTEMPTS] = DATA_TYPE_INT,
        [LOCATION] = DATA_TYPE_INT,
        [SESSION_LENGTH] = DATA_TYPE_FLOAT,
        [FIRST_SESSION] = DATA_TYPE_BOOL,
        [DAILY_REWARD] = DATA_TYPE_STRING,
        [DAILY_STAGE] = DATA_TYPE_INT,
        [DAILY_TIME] = DATA_TYPE_STRING,
        [PORTRAIT_ORIENTATION] = DATA_TYPE_INT,
        [VIDEOADSGENERATEDMOVES] = DATA_TYPE_INT,
        [VIDEOADSVIEWEDMOVES] = DATA_TYPE_INT,
        [VIDEOADSGENERATEDLIVES] = DATA_TYPE_INT,
        [VIDEOADSVIEWEDLIVES] = DATA_TYPE_INT,
        [UPDATESHOW] = DATA_TYPE_INT,
    };

    /// <summary>All that can be saved, in the order in which it is read again.</summary>
    public static readonly List<string> SESSION_END_FIELDS = [.. TYPES.Keys];

    /// <summary>
    /// Stays true during a pause and turns false only when the session is closed for good. Until
    /// then startSession does nothing.
    /// </summary>
    static bool _sessionStarted;

    /// <summary>None before the first session.</summary>
    static ValueMap? _sessionEndParams;

    // Seconds. The time in which the player was away doesn't count.
    static double _sessionStartTime, _portraitStartTime, _portraitTotalTime;
    /// <summary>
    /// The way up at the last check, not at this moment. While it is true, a stretch of portrait
    /// time is running from _portraitStartTime and isn't yet in the total.
    /// </summary>
    static bool _isPortraitNow;

    /// <summary>
    /// Running counts for this session. Each send method raises its own and writes the new number
    /// over the old one in the map.
    /// </summary>
    static int _videoAdsGeneratedMoves, _videoAdsViewedMoves, _videoAdsGeneratedLives, _videoAdsViewedLives;

    static LocalData data => LocalData.getInstance();
    static double now => TimeUtil.localTimeSeconds;
    /// <summary>
    /// A square window doesn't count as portrait. The pattern matches whatever it gets and serves
    /// only to name the repository for the two reads.
    /// </summary>
    static bool isPortrait => Repository.getInstance() is var stage && stage.stageWidth < stage.stageHeight;

    /// <summary>
    /// Throws away all that was noted. Before the first call there is no map, and setEndParam drops
    /// what it is given.
    /// </summary>
    public static void initSessionEndParams() => _sessionEndParams = [];

    /// <summary>The player is known, and the game begins.</summary>
    public static void startSession() => Analytics.safely(static () =>
    {
        // A second call during a session is ignored, so the counts and the start time aren't lost.
        // Without a user there is nothing to report yet, and a later call can still start the
        // session.
        if (_sessionStarted || Repository.getInstance().user is not { } user) return;

        initSessionEndParams();
        var number = data.getInt(LocalData.SESSION_NUM) + 1;
        var properties = new ValueMap
        {
            ["Coins"] = user.currency.coins,
            ["Wands"] = user.boosters.wand,
            ["Paws"] = user.boosters.paw,
            ["Move"] = user.boosters.move,
            ["Lives"] = livesOf(user),
            ["Location"] = TextForm.of(user.findLastOpenedLocation()),
            ["BundleVersion"] = VersionExtension.bundleVersion,
        };
        // Whole hours since the last end or pause: 9000 seconds give 2. Without a saved time the
        // property is left out.
        if (data.getFloat(LocalData.LAST_SESSION_END_TIME) is > 0 and var ended)
            properties["RestTime"] = (int)((now - ended) / SECONDS_OF_HOUR);
        properties["SessionNum"] = number;
        Trackers.setUserProperty("SessionNum", number);
        data.setInt(LocalData.SESSION_NUM, number);
        Trackers.AMPLITUDE.trackAmplitude("Start Session", properties);

        _sessionStarted = true;
        _sessionStartTime = _portraitStartTime = now;
        _portraitTotalTime = 0;
        (_videoAdsGeneratedMoves, _videoAdsViewedMoves, _videoAdsGeneratedLives, _videoAdsViewedLives) = (0, 0, 0, 0);
        // Must be set before resizes are listened to, as resizeHandler compares the window with
        // it.
        _isPortraitNow = isPortrait;
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, resizeHandler);
    });

    /// <param name="paused">The player may come back.</param>
    public static void endSession(bool paused) => Analytics.safely(() =>
    {
        if (!_sessionStarted) return;

        // Turns of the window during a pause must not count. onReturnToGame listens again and
        // catches up.
        Repository.getInstance().resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, resizeHandler);
        var length = now - _sessionStartTime;
        setEndParam(SESSION_LENGTH, length);
        setEndParam(PORTRAIT_ORIENTATION, getPortraitPercent(PORTRAIT_STEP, length));
        // The flag is raised only at a real end. A paused first session is still the first when
        // the player comes back, so it must be marked again at its next end.
        if (data.getInt(LocalData.FIRST_SESSION_PASS_FLAG) == 0)
        {
            setEndParam(FIRST_SESSION, 1);
            if (!paused) data.setInt(LocalData.FIRST_SESSION_PASS_FLAG, 1);
        }
        // Saved on a pause too, because onReturnToGame measures the absence from it and
        // startSession the rest.
        data.setFloat(LocalData.LAST_SESSION_END_TIME, now);
        data.setInt(LocalData.LAST_SESSION_PAUSED, paused ? 1 : 0);
        if (paused)
        {
            saveSessionEnd();
        }
        else
        {
            // Only a real end closes the session. After a pause it stays open, which both ways of
            // coming back rely on.
            _sessionStarted = false;
            Trackers.AMPLITUDE.trackAmplitude("End Session", _sessionEndParams);
        }
        saveAll();
    });

    /// <summary>The player was away for so long that his last session is over.</summary>
    public static void checkLastSessionPaused() => Analytics.safely(static () =>
    {
        // Measures no time itself: the caller decides that the absence was too long. It acts only
        // on an open session whose last end was a pause.
        if (!_sessionStarted || data.getInt(LocalData.LAST_SESSION_PAUSED) != 1) return;

        restoreSessionEndParams();
        Trackers.AMPLITUDE.trackAmplitude("End Session", _sessionEndParams);
        // Cleared after sending, so that the same pause isn't reported twice.
        data.setInt(LocalData.LAST_SESSION_PAUSED, 0);
        // The mark is the int 1 when endSession has set it and the bool true when it was read
        // back, so both are accepted.
        if (getEndParam(FIRST_SESSION) is true or 1) data.setInt(LocalData.FIRST_SESSION_PASS_FLAG, 1);
        _sessionStarted = false;
        saveAll();
    });

    /// <summary>The player is back, and the session goes on.</summary>
    public static void onReturnToGame() => Analytics.safely(static () =>
    {
        // If checkLastSessionPaused has closed the session, nothing is carried on here, and
        // startSession has to begin a new one.
        if (!_sessionStarted) return;

        var away = now - data.getFloat(LocalData.LAST_SESSION_END_TIME);
        // Moves the start forward by the absence. Started at 100, paused at 160 and back at 400:
        // away is 240, the start becomes 340, and the length is still 60.
        _sessionStartTime += away;
        // Only a running portrait stretch needs the shift. In landscape the next turn sets a new
        // start anyway.
        if (_isPortraitNow) _portraitStartTime += away;
        Repository.getInstance().resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, resizeHandler);
        // The window may have been turned meanwhile. This comes after the shift, or the absence
        // would be added to the portrait time.
        resizeHandler(null);
    });

    /// <summary>Notes something for the report at the end.</summary>
    public static void setEndParam(string name, object? value)
    {
        if (_sessionEndParams is not { } known) return;
        if (name != REPLAY)
        {
            known[name] = value;
            return;
        }
        // A shorter replay would otherwise leave the last pieces of a longer one behind. The list
        // is a copy, because keys are removed during the loop.
        foreach (var old in known.Keys.Where(static key => key.Contains(PIECE_NAME)).ToList()) known.Remove(old);
        var text = TextForm.of(value);
        // A text of 2500 characters becomes Replay_1 and Replay_2 with 1000 each and Replay_3 with
        // 500. An empty text makes no piece.
        for (var i = 0; i * PIECE < text.Length; i++) known[pieceName(i + 1)] = text[(i * PIECE)..Math.Min((i + 1) * PIECE, text.Length)];
    }

    public static object? getEndParam(string name) => _sessionEndParams?[name];

    /// <returns>One of the DATA_TYPE numbers, 0 for what isn't saved.</returns>
    public static int getDataType(string? key) => key == null ? 0 : TYPES.GetValueOrDefault(key);

    /// <summary>How much of the session the window was higher than wide.</summary>
    public static int getPortraitPercent(int roundStep, double sessionLength)
    {
        // A session without length, or with a negative one after the clock was set back, has no
        // share to work out.
        if (sessionLength <= 0) return 0;
        var total = _portraitTotalTime + (_isPortraitNow ? now - _portraitStartTime : 0);
        // Rounds to the nearest multiple of roundStep, which must not be 0. With step 5, 260 of
        // 600 seconds are 43.3 percent; divided by 5 and rounded that is 9, so 45 is returned.
        return roundStep * (int)Math.Floor(total / sessionLength * 100 / roundStep + 0.5);
    }

    public static void saveSessionEnd()
    {
        if (!_sessionStarted || _sessionEndParams is not { } known) return;
        // The pieces have no data type, so the loop below skips them. They are joined in the map's
        // order and saved as one text under the name of the replay.
        if (known.ContainsKey(pieceName(1)))
            data.setString(LocalData.LAST_SESSION_ + REPLAY, string.Concat(known.Where(static pair => pair.Key.Contains(PIECE_NAME)).Select(static pair => pair.Value)));
        foreach (var (key, value) in known)
        {
            var name = LocalData.LAST_SESSION_ + key;
            switch (getDataType(key))
            {
                case DATA_TYPE_STRING: data.setString(name, TextForm.of(value)); break;
                // The values are plain objects, so they are converted first. The invariant culture
                // keeps the device's language out of it.
                case DATA_TYPE_INT: data.setInt(name, Convert.ToInt32(value, CultureInfo.InvariantCulture)); break;
                case DATA_TYPE_FLOAT: data.setFloat(name, Convert.ToDouble(value, CultureInfo.InvariantCulture)); break;
                case DATA_TYPE_BOOL: data.setInt(name, value is true or 1 ? 1 : 0); break;
            }
        }
    }

    /// <summary>Takes back what was saved of this session. Older sessions have left values too, which must not be reported again.</summary>
    public static void restoreSessionEndParams()
    {
        foreach (var key in SESSION_END_FIELDS)
        {
            var name = LocalData.LAST_SESSION_ + key;
            // Only what this session has noted is read back, so the map must still be there. The
            // replay is recognised by its first piece.
            if (_sessionEndParams?.ContainsKey(key == REPLAY ? pieceName(1) : key) != true || !data.has(name)) continue;
            // Goes through setEndParam so that a replay is cut into pieces again. The loop runs
            // over the fixed list of names, so the map may be changed meanwhile.
            setEndParam(key, getDataType(key) switch
            {
                DATA_TYPE_INT => data.getInt(name),
                DATA_TYPE_FLOAT => data.getFloat(name),
                DATA_TYPE_BOOL => data.getInt(name) == 1,
                _ => data.getString(name),
            });
        }
    }

    public static void resizeHandler(Event? @event)
    {
        // Most resizes don't turn the window, and only a turn starts or ends a stretch of portrait
        // time.
        if (isPortrait == _isPortraitNow) return;
        if (_isPortraitNow) _portraitTotalTime += now - _portraitStartTime;
        else _portraitStartTime = now;
        _isPortraitNow = !_isPortraitNow;
    }

    /// <param name="value">The whole text of the error.</param>
    /// <param name="level">Where it happened, 0 outside a level.</param>
    public static void sendErrorForSessionEnd(string value, string details, string type, int level)
    {
        // A later error replaces all four values, so the report tells of the last one only.
        setEndParam(ERROR, value);
        setEndParam(ERROR_DETAILS, details);
        setEndParam(ERROR_TYPE, type);
        setEndParam(ERROR_PLACE, level);
    }

    public static void sendGameStateForSessionEnd(string? state) => setEndParam(STATE, state);

    public static void sendReplayForSessionEnd(string replay) => setEndParam(REPLAY, replay);

    /// <summary>The game might end while a screen loads.</summary>
    public static void sendLoadingStateForSessionEnd(bool loading) => setEndParam(LOADING, loading);

    // Films that were offered, and those that were seen to the end.
    public static void sendVideoAdsLivesGenerated() => setEndParam(VIDEOADSGENERATEDLIVES, ++_videoAdsGeneratedLives);
    public static void sendVideoAdsLivesViewed() => setEndParam(VIDEOADSVIEWEDLIVES, ++_videoAdsViewedLives);
    public static void sendVideoAdsMovesGenerated() => setEndParam(VIDEOADSGENERATEDMOVES, ++_videoAdsGeneratedMoves);
    public static void sendVideoAdsMovesViewed() => setEndParam(VIDEOADSVIEWEDMOVES, ++_videoAdsViewedMoves);

    /// <summary>The player was told of a newer version.</summary>
    public static void gameUpdateShow() => setEndParam(UPDATESHOW, getEndParam(UPDATESHOW) is int times ? times + 1 : 1);

    /// <summary>The player has taken the treat of the day.</summary>
    public static void sendDailyBonusInfo(DailyBonusDayData? bonus)
    {
        if (bonus == null) return;
        // The item's text and the count share one value, such as "wand_2".
        setEndParam(DAILY_REWARD, $"{TextForm.of(bonus.item)}_{TextForm.of(bonus.count)}");
        setEndParam(DAILY_STAGE, bonus.day);
        // The moment comes from the server's clock and is then written in the time zone of the
        // device.
        var time = DateTimeOffset.UnixEpoch.AddMilliseconds(Repository.getInstance().timeUtil.serverTimeMs);
        setEndParam(DAILY_TIME, TimeZoneInfo.ConvertTime(time, Host.Time.LocalTimeZone).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture));
    }

    /// <summary>A level has begun or ended.</summary>
    public static void sendParamsForSessionEnd(bool isLevelWin, int level) => Analytics.safely(() =>
    {
        var user = Repository.getInstance().user;
        setEndParam(LEVEL, level);
        // A level that has begun or was lost counts as one life less: with 5 lives, 4 are noted,
        // after a win 5.
        setEndParam(LIFECOUNT, user.lives.lives - (isLevelWin ? 0 : 1));
        setEndParam(TOTALCOINS, user.currency.coins);
        setEndParam(COMPLETEDMAXLEVEL, CategoryLevels.completeMaxLevel);
        setEndParam(COMPLETEDREPLAY, CategoryLevels.completeReplay);
        setEndParam(PROGRESSATTEMPTS, CategoryLevels.progressAttempts);
        setEndParam(REPLAYATTEMPTS, CategoryLevels.replayAttempts);
        // A level that belongs to no location is reported under location 1.
        setEndParam(LOCATION, LocationManager.getLocationFromLevel(level, allowNull: true)?.location ?? 1);
    });

    /// <summary>As the reports write a player's lives.</summary>
    public static string livesOf(User user) => user.lives.hasUnlimitedLife ? "unlim" : TextForm.of(user.lives.lives);

    static string pieceName(int number) => PIECE_NAME + TextForm.of(number);

    /// <summary>There may be no next frame.</summary>
    static void saveAll()
    {
        Trackers.AMPLITUDE.saveOffline();
        data.manualFlush();
    }
}
