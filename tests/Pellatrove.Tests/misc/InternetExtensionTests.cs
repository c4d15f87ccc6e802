using Platform;
using Xunit;

namespace pellatrove.misc;

public sealed class InternetExtensionTests : IDisposable
{
    const string ALIVE = """{"status": "ok"}""";

    public InternetExtensionTests() => Host.Start(HostMode.Headless);

    public void Dispose()
    {
        InternetExtension.PING_URL = "";
        Host.Reset();
    }

    [Fact]
    public void One_lost_answer_is_no_lost_connection()
    {
        var (answer, isFirstChecked) = (ALIVE, false);
        ((MemoryWeb)Host.Web).Answer = (_, _) => new MemoryWebCall { Text = answer };
        InternetExtension.PING_URL = "http://game/ping";
        new Node("internet").Add<InternetExtension>().StartCheck(() => isFirstChecked = true);
        Assert.False(InternetExtension.isConnectionAvaliable);

        seconds(1);
        Assert.True(isFirstChecked);
        foreach (var (next, isOnline) in new[] { (ALIVE, true), ("<html>", true), (ALIVE, true), ("", true), ("""{"status":"ok"}""", false), (ALIVE, true) })
        {
            answer = next;
            seconds(4.05f);
            Assert.Equal(isOnline, InternetExtension.isConnectionAvaliable);
        }
    }

    [Theory]
    [InlineData("http://game/ping", 6)]
    [InlineData("", 0)]
    public void A_start_waits_for_no_answer_forever(string address, int longest)
    {
        var call = new MemoryWebCall { Done = false };
        ((MemoryWeb)Host.Web).Answer = (_, _) => call;
        InternetExtension.PING_URL = address;
        var checks = 0;
        new Node("internet").Add<InternetExtension>().StartCheck(() => checks++);

        seconds(longest - 0.1f);
        Assert.Equal(0, checks);
        seconds(0.3f);
        Assert.Equal(1, checks);
        Assert.Equal(address != "", call.Disposed);
        seconds(20);
        Assert.Equal(1, checks);
        Assert.False(InternetExtension.isConnectionAvaliable);
    }

    static void seconds(float time)
    {
        for (var end = Clock.SinceStart + time; Clock.SinceStart < end;) Host.Step();
    }
}
