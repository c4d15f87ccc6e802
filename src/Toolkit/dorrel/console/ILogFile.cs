namespace dorrel.console;

/// <summary>The file that keeps the log of this run.</summary>
public interface ILogFile
{
    /// <param name="channel">None for lines without one.</param>
    void handleCcLog(string? channel, object?[] values);

    string getAllLog();

    /// <summary>The log files, zipped; none when there are none.</summary>
    /// <param name="isError">Whether the log of errors is saved first and comes along.</param>
    byte[]? getAllLogBinary(bool isError);
}
