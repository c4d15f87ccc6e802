using pellatrove.domain.singleton;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using Platform;

namespace pellatrove.domain;

/// <summary>A player at a fixed time, with the map of two locations and a bonus location.</summary>
public abstract class PlayerTestBase : IDisposable
{
    protected const string KEY = "012345678901234567890123456789";

    protected const string CONFIG = """
        {"boostersAvailability":{"wand":8,"move":"11","paw":11,"lollipop":0},
         "billingItems":[{"id":1,"name":"sale","priceCoins":5,"rewards":"[{\"name\":\"wand\",\"count\":3}]"}],
         "locations":[
          {"location":1,"levelBegin":1,"levelEnd":10,"exist":true,"bonusLocation":1001},
          {"location":2,"levelBegin":11,"levelEnd":20,"exist":true},
          {"location":3,"levelBegin":21,"levelEnd":30,"exist":false},
          {"location":1001,"levelBegin":10001,"levelEnd":10002,"exist":true,"isBonus":true,"needStars":3}]}
        """;

    protected readonly Clock clock = new();

    /// <summary>The news on the repository, by their types.</summary>
    protected readonly List<string> news = [];

    protected readonly MemoryShippedFiles shipped = new();

    protected PlayerTestBase()
    {
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Start(HostMode.Headless);
        Host.Time = clock;
        shipped.Add("integrityKey.txt", KEY);
        Host.Shipped = shipped;
        new Node("connector").Add<Frames>();
        connect();
        repository.setGameConfig(data(CONFIG));
    }

    protected static Repository repository => Repository.getInstance();

    public virtual void Dispose()
    {
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Reset();
        GC.SuppressFinalize(this);
    }

    protected static void connect() => ApiConnector.getInstance().configure("", "http://game/m3api/", supportTurbo: true);

    protected static ValueMap data(string json) => JsonExtension.jsonToDictionary(json) ?? throw new FormatException(json);

    protected static User player(string json)
    {
        repository.setUser(data(json));
        return repository.user;
    }

    protected void listen(params string[] types)
    {
        foreach (var type in types) repository.addEventListener(type, @event => news.Add(@event.type));
    }

    /// <summary>Moves the connector, which has no stage here that would.</summary>
    sealed class Frames : Script
    {
        public override void EachFrame() => ApiConnector.getInstance().advanceTime(Platform.Clock.Step);
    }

    protected sealed class Clock : TimeProvider
    {
        /// <summary>A Wednesday.</summary>
        public DateTimeOffset now = new(2026, 12, 30, 12, 0, 0, TimeSpan.Zero);

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => now;
    }

    /// <summary>Keeps the names of the dialogs that would open.</summary>
    protected sealed class OpenedDialogs : TestDialogs
    {
        public readonly List<string> opened = [];
        public bool isWaiting;

        public override void createWindow(string name, DialogWindowParams? param = null, bool top = false) => opened.Add(name);

        public override void setWaitScreenVisible(bool visible, bool withLoader = false, bool withBackground = true) => isWaiting = visible;
    }
}
