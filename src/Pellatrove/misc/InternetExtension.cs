using Platform;

namespace pellatrove.misc;

/// <summary>Finds out whether the game server can be reached, by asking it every few seconds.</summary>
public class InternetExtension : Script
{
    const string ALIVE = "{\"status\": \"ok\"}";

    /// <summary>Seconds that an answer may take.</summary>
    public static float REQUEST_TIMEOUT = 6;

    /// <summary>The address that is asked; without one nothing is sent, and the game is offline.</summary>
    public static string PING_URL = "";

    /// <summary>Takes <see cref="manualAvaliable"/> for the truth.</summary>
    public bool manualMode;
    public bool manualAvaliable = true;

    protected bool mStatus;

    /// <summary>Seconds from the end of one question to the next.</summary>
    protected float mInterval = 4;

    /// <summary>As many questions without an answer make the game offline.</summary>
    protected int mLostInARow = 2;
    protected int mCurLostInARow;
    protected Action? mFirstCheckComplete;

    IWebCall? _ping;
    double _loadTimeout;
    double _next = double.PositiveInfinity;

    public static InternetExtension? instance { get; private set; }

    public static bool isConnectionAvaliable => instance != null && (instance.manualMode ? instance.manualAvaliable : instance.mStatus);

    public override void Woken() => instance = this;

    public override void Dropped()
    {
        _ping?.Dispose();
        if (instance == this) instance = null;
    }

    /// <param name="firstCheckComplete">Called once, whatever the first answer is.</param>
    public virtual void StartCheck(Action? firstCheckComplete)
    {
        mFirstCheckComplete = firstCheckComplete;
        _next = Clock.SinceScene;
    }

    public override void EachFrame()
    {
        if (_ping != null)
            look(_ping);
        // Never in the frame that begins the check: it has just built the preloader, and an answer builds the game.
        else if (Clock.SinceScene > _next)
            ask();
    }

    void ask()
    {
        if (PING_URL == "" || manualMode)
        {
            learn(false);
            return;
        }
        _loadTimeout = Clock.SinceScene + REQUEST_TIMEOUT;
        _ping = Host.Web.Get($"{PING_URL}?rand={TextForm.of(Random.Shared.NextDouble())}");
    }

    void look(IWebCall ping)
    {
        if (!ping.Done && Clock.SinceScene <= _loadTimeout) return;

        var isAlive = ping.Done && string.IsNullOrEmpty(ping.Error) && ping.Text.Contains(ALIVE);
        ping.Dispose();
        _ping = null;
        learn(isAlive);
    }

    void learn(bool isAlive)
    {
        mCurLostInARow = isAlive ? 0 : mCurLostInARow + 1;
        if (isAlive) mStatus = true;
        else if (mCurLostInARow >= mLostInARow) mStatus = false;

        _next = Clock.SinceScene + mInterval;
        var callback = mFirstCheckComplete;
        mFirstCheckComplete = null;
        callback?.Invoke();
    }
}
