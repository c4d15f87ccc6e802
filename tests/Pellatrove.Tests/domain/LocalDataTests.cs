using pellatrove.domain.singleton;
using pellatrove.misc;
using Platform;
using Xunit;

namespace pellatrove.domain;

public sealed class LocalDataTests : IDisposable
{
    readonly Settings _settings = new();

    public LocalDataTests()
    {
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Start(HostMode.Headless);
        Host.Settings = _settings;
    }

    public void Dispose()
    {
        SingletonManager.getInstance().destroyAllSingletons();
        Host.Reset();
    }

    [Fact]
    public void All_writes_of_a_frame_reach_the_disk_together()
    {
        var data = LocalData.getInstance();
        data.setInt("count", 3);
        data.setFloat("time", 1767139200123.5);
        data.setString("text", "a");
        Assert.Equal((3, 1767139200123.5, "a", 0), (data.getInt("count"), data.getFloat("time"), data.getString("text"), _settings.flushes));

        Host.Step();
        Host.Step();
        Assert.Equal(1, _settings.flushes);

        data.setInt("count", 4);
        data.manualFlush();
        Host.Step();
        Assert.Equal(2, _settings.flushes);
    }

    [Fact]
    public void Names_begin_with_that_of_the_application()
    {
        LocalData.getInstance().setInt("a", 1);
        Assert.True(_settings.Has("configuratora"));

        SingletonManager.getInstance().destroyAllSingletons();
        ApplicationConfig.getInstance().init(new ValueMap { ["appId"] = "game" });
        Host.Settings.SetFloat("gamehost", 0.5f);
        Assert.False(LocalData.getInstance().has("a"));
        Assert.Equal(0.5, LocalData.getInstance().getFloat("host"));
    }

    [Fact]
    public void A_restart_ends_all_services_even_when_one_fails()
    {
        SingletonManager.getInstance().addSingleton(new Stubborn());
        var before = LocalData.getInstance();

        SingletonManager.getInstance().destroyAllSingletons();

        Assert.NotSame(before, LocalData.getInstance());
        Assert.Equal(3, SingletonManager.getInstance().managerSingletons.Count);
    }

    sealed class Stubborn : ISingleton
    {
        public void destroy() => throw new InvalidOperationException();
    }

    sealed class Settings : MemorySettings
    {
        public int flushes;

        public override void Flush() => flushes++;
    }
}
