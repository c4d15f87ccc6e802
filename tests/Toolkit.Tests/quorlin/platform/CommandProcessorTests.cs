/*
 * Checks that lines typed into the console run the command they name, with the rest of the line as
 * argument. Commands outlive a single test's Host, so Dispose clears them as well as resetting it.
 */
using dorrel.console;
using Platform;
using quorlin.platform;
using Xunit;

namespace Toolkit.Tests.quorlin.platform;

public sealed class CommandProcessorTests : IDisposable
{
    public CommandProcessorTests() => Host.Start(HostMode.Headless);

    public void Dispose()
    {
        CommandProcessor.clear();
        Host.Reset();
    }

    [Fact]
    public void LinesOfTheConsoleReachTheirCommands()
    {
        List<string> calls = [];
        Cc.addSlashCommand("openLevel", calls.Add);
        Cc.visible = true;
        foreach (var line in new[] { "OPENLEVEL 3 7", "openlevel", "open 3" })
        {
            Host.Type(line);
            Host.Press(Key.Enter);
        }
        Host.Step();

        // Case doesn't matter and a missing argument arrives as "". "open" is only a beginning of
        // "openLevel", so it runs nothing and is logged.
        Assert.Equal(["3 7", ""], calls);
        Assert.Contains(((MemoryLog)Host.Log).Entries, static e => e.Message == "[CommandProcessor] Command doesn't exists: open");
    }
}
