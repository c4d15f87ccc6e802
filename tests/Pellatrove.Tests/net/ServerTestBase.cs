using GameServer;
using Platform;
using Xunit;

namespace pellatrove.net;

/// <summary>A game with a server on this computer. It can be started, killed and cut off.</summary>
public abstract class ServerTestBase : OnlineTestBase
{
    readonly PatientWeb _web;

    protected ServerTestBase()
    {
        server = new Server(
            new ServerData
            {
                Key = KEY, Settings = SETTINGS, NewPlayer = NEW_PLAYER, Gifts = GIFTS, Sales = TestStore.SalesFile,
                File = static path => path == "static_files.json" ? "{}"u8.ToArray() : null,
            },
            clock: () => clock.now);
        _web = new PatientWeb(server);
        connectTo(_web, server.Url);
    }

    protected Server server { get; }

    /// <summary>What the server knows of the player.</summary>
    protected Player known => server.Players.Values.Single();

    /// <summary>What has come to the server, and is forgotten then.</summary>
    protected string received()
    {
        var requests = string.Join(" | ", server.Requests);
        server.Requests.Clear();
        return requests;
    }

    public override void Dispose()
    {
        var log = this.log;
        base.Dispose();
        server.Dispose();
        Assert.Empty(server.Faults);
        Assert.DoesNotContain(KEY, log);
        // The server's tokens are a t with a number.
        Assert.DoesNotMatch("""token\\*"?[=:]\\*"?t\d""", log);
    }

    protected override void wait() => _web.wait();
}
