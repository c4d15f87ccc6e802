using pellatrove.locale;
using Platform;
using vantex.events;
using Xunit;

namespace pellatrove.domain;

public sealed class NotificationsManagerTests : PlayerTestBase
{
    readonly NotificationsManager _manager = NotificationsManager.getInstance();

    static Dictionary<int, (int Seconds, string Title, string Text)> waiting => ((MemoryNotifier)Host.Notifier).Waiting;

    [Theory]
    [InlineData("2026-12-30T21:59:59Z", 0, 0)]
    [InlineData("2026-12-30T21:00:00Z", 3600, 13 * 3600)]
    [InlineData("2026-12-30T08:30:15Z", 0, 5385)]
    [InlineData("2026-12-30T23:00:00Z", 3600, 11 * 3600)]
    public void Nights_are_left_in_peace(string now, double delay, double expected)
    {
        clock.now = DateTimeOffset.Parse(now, System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal(expected, _manager.getBestDelay(delay));
    }

    [Theory]
    [InlineData(0, 0, 1800, 9000)]
    [InlineData(0, 0, 600, 7200)]
    [InlineData(1, 0, 1800, null)]
    [InlineData(0, 5, 1800, null)]
    public void Only_players_without_lives_wait_for_them(int lives, int unlimitedUntil, int restoreDelay, int? expected)
    {
        repository.setGameConfig(data($$"""{"restoreDelaySec":{{restoreDelay}}}"""));
        player($$$"""{"lives":{"lives":{{{lives}}},"maxLives":5,"unlimitedLifeExpirationTime":{{{unlimitedUntil}}}}}""");
        _manager.onExitGame();
        Assert.Empty(waiting);

        _manager.initialize();
        _manager.onExitGame();
        Assert.Equal(expected, waiting.TryGetValue(NotificationsManager.LIFE_RESTORE_ID, out var notice) ? notice.Seconds : null);
    }

    [Fact]
    public void Two_notices_about_lives_are_enough_for_a_day()
    {
        player("""{"lives":{"lives":0,"maxLives":1}}""");
        clock.now = new(2026, 12, 30, 10, 0, 0, TimeSpan.Zero);
        _manager.initialize();
        Assert.True(leaveAndReturn(hours: 3));
        _manager.onReturnToGame();
        Assert.True(leaveAndReturn(hours: 3));
        Assert.False(leaveAndReturn(hours: 3));
        Assert.False(leaveAndReturn(hours: 12));
        Assert.True(leaveAndReturn(hours: 1));

        bool leaveAndReturn(int hours)
        {
            _manager.onExitGame();
            var isScheduled = waiting.ContainsKey(NotificationsManager.LIFE_RESTORE_ID);
            clock.now = clock.now.AddHours(hours);
            _manager.onReturnToGame();
            return isScheduled;
        }
    }

    /// <summary>A notice that waits for the morning is counted in the morning.</summary>
    [Fact]
    public void A_notice_that_was_put_off_has_not_come_yet()
    {
        player("""{"lives":{"lives":0,"maxLives":1}}""");
        clock.now = new(2026, 12, 30, 20, 30, 0, TimeSpan.Zero);
        _manager.initialize();
        _manager.onExitGame();
        foreach (var (hours, count) in new[] { (3, 0), (10, 0), (1, 1) })
        {
            clock.now = clock.now.AddHours(hours);
            _manager.onReturnToGame();
            Assert.Equal(count, LocalData.getInstance().getInt(NotificationsManager.LAST_COUNT_KEY));
        }
    }

    [Fact]
    public void The_player_can_switch_them_off()
    {
        _manager.initialize();
        wait();
        Assert.Equal([1, 2, 3], waiting.Keys);
        _manager.enabled = false;
        Assert.Empty(waiting);
        _manager.onReturnToGame();
        wait();
        Assert.Empty(waiting);

        _manager.destroy();
        NotificationsManager.getInstance().initialize();
        Assert.False(NotificationsManager.getInstance().enabled);
    }

    [Fact]
    public void Those_that_wait_are_written_again_in_another_language()
    {
        _manager.initialize();
        wait();
        waiting.Clear();
        repository.eventDispatcher.dispatchEvent(new Event(T.LANG_CHANGED));
        Assert.Equal([1, 2, 3], waiting.Keys);
    }

    /// <remarks>As in a game that stays open behind other windows for days.</remarks>
    [Fact]
    public void Whoever_comes_to_another_screen_is_missed_only_a_day_later()
    {
        _manager.initialize();
        wait();
        waiting.Clear();
        _manager.initialize();
        Assert.Equal([1, 2, 3], waiting.Keys);
    }

    [Theory]
    [InlineData("GP", "a")]
    [InlineData("AM", "a")]
    [InlineData("APPSTORE", "")]
    public void Two_stores_name_the_device_for_the_server(string store, string expected)
    {
        var (push, names) = (new Push(), "");
        Host.Push = push;
        PlatformInfo.setSocialPlatform(store);
        _manager.registerForRemoteNotifications(name => names += name);
        Host.Step();
        Assert.Empty(names);
        foreach (var name in new[] { "a", "b" })
        {
            push.Tell(name);
            Host.Step();
        }
        Assert.Equal(expected, names);
        PlatformInfo.setSocialPlatform(null);
    }

    static void wait()
    {
        for (var i = 0; i < 10; i++) Host.Step();
    }

    sealed class Push : IPush
    {
        public event Action<object?, string>? TokenReceived, MessageReceived;

        public string? RegistrationId { get; private set; }

        public string? Register() => null;

        public void Tell(string name)
        {
            RegistrationId = name;
            MessageReceived?.Invoke(this, "server");
            TokenReceived?.Invoke(this, name);
        }
    }
}
