using System.IO;
using Xunit;

namespace Platform;

public class ConsoleLogTests : IDisposable
{
    readonly TextWriter _output = Console.Out, _errors = Console.Error;

    public void Dispose()
    {
        Console.SetOut(_output);
        Console.SetError(_errors);
        ConsoleLog.ShowsMessages = false;
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "loaded\n")]
    public void TheTerminalHearsMessagesOnlyWhenAsked(bool asked, string messages)
    {
        var (output, errors) = (new StringWriter { NewLine = "\n" }, new StringWriter { NewLine = "\n" });
        Console.SetOut(output);
        Console.SetError(errors);
        ConsoleLog.ShowsMessages = asked;
        var log = new ConsoleLog();
        log.Write(LogKind.Info, "loaded");
        log.Write(LogKind.Warning, "slow");
        log.Write(LogKind.Exception, "broken", "here");

        Assert.Equal((messages, "Warning: slow\nException: broken\nhere\n"), (output.ToString(), errors.ToString()));
    }

    [Fact]
    public void WhoClosesTheTerminalPlaysOn()
    {
        Console.SetError(new ClosedTerminal());
        new ConsoleLog().Write(LogKind.Warning, "slow");
    }

    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
