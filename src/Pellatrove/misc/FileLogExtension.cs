using System.Globalization;
using System.IO;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using dorrel.console;
using Platform;

namespace pellatrove.misc;

/// <summary>Writes everything that is logged into a file, and packs the files when a problem is reported.</summary>
public partial class FileLogExtension : ILogFile
{
    const string LOG = "log.txt", OLD_LOG = "old_log.txt", ERROR = "error.txt", OLD_ERROR = "old_error.txt", OLD_PACK = "old_log.zip";
    const string CHANNEL = "LOG";

    /// <summary>The bytes after which a long run begins another file. The one before is kept.</summary>
    const long LONGEST = 5 << 20;

    /// <summary>Milliseconds.</summary>
    const int LONGEST_WAIT = 1000;

    static FileLogExtension? _instance;

    /// <summary>The folder of the files; empty before <see cref="init"/>.</summary>
    public string logPath { get; private set; } = "";

    /// <summary>None when the file can't be opened; then nothing is written.</summary>
    protected FileStream? writeStream;

    /// <summary>Characters until the next file.</summary>
    long _room;

    /// <summary>Lines are written beside the frames, one after the other, because the disk may be slow.</summary>
    Task _written = Task.CompletedTask;

    /// <summary>Why a line could not be written. The player can only be told in a frame.</summary>
    IOException? _fault;

    public static FileLogExtension instance => _instance ??= new FileLogExtension();

    /// <summary>Where the log of this run lies; empty when there is none.</summary>
    public string fullLogPath => existing(LOG);

    /// <summary>Where the one before lies, mostly that of the run before.</summary>
    public string fullOldLogPath => existing(OLD_LOG);

    static string folder => Host.Folders.Logs + "/logs/";

    /// <summary>Begins the log of this run. Calling it again changes nothing.</summary>
    public virtual void init()
    {
        if (logPath == folder) return;

        _written.Wait();
        writeStream?.Dispose();
        (writeStream, Cc.file) = (null, null);
        initPath();
        checkOldLog();
        initFile();
    }

    void beginNextFile()
    {
        _written.Wait();
        writeStream!.Dispose();
        writeStream = null;
        checkOldLog();
        initFile();
    }

    public virtual void handleCcLog(string? channel, object?[] values)
    {
        var line = new StringBuilder(time).Append(' ');
        if (channel != null) line.Append('[').Append(channel).Append(']');
        foreach (var value in values)
            line.Append(TextForm.of(value)).Append(' ');
        write(line.AppendLine());
    }

    /// <summary>Takes a message of the host.</summary>
    public virtual void handleLog(string message, string stackTrace, LogKind type)
    {
        var lines = new StringBuilder(time).Append(' ').AppendLine(message);
        if (type >= LogKind.Error)
            lines.AppendLine(message).AppendLine(stackTrace.Replace("\n", "\n    "));
        write(lines);
    }

    public virtual string getLogContent() => fullLogPath == "" ? "" : Encoding.UTF8.GetString(read(LOG));

    string ILogFile.getAllLog() => getLogContent();

    byte[]? ILogFile.getAllLogBinary(bool isError) => getZippedLogs(isError);

    static string time => Clock.SinceStart.ToString("F1", CultureInfo.InvariantCulture);

    void initPath()
    {
        logPath = folder;
        Cc.logch(CHANNEL, "Log path : " + logPath);
        attempt(() => Directory.CreateDirectory(logPath));
    }

    void checkOldLog()
    {
        if (fullLogPath != "") attempt(() => File.Move(logPath + LOG, logPath + OLD_LOG, overwrite: true));
    }

    /// <summary>Others may read the file meanwhile, to pack it.</summary>
    void initFile()
    {
        try
        {
            writeStream = new FileStream(logPath + LOG, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
            _room = LONGEST;
            Cc.file = this;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            writeStream = null;
            Cc.file = null;
            Cc.logch("FileLogger", e.Message);
        }
    }

    /// <summary>Whoever logs never learns that it failed.</summary>
    void write(StringBuilder lines)
    {
        if (Interlocked.Exchange(ref _fault, null) is { } fault)
            FullDiskManager.checkIsFullDiskException(Host.Folders.Explain(fault), CHANNEL);
        if (writeStream != null && _room < 0) beginNextFile();
        if (writeStream is not { } stream) return;

        var text = lines.ToString();
        _room -= text.Length;
        _written = _written.ContinueWith(_ =>
        {
            try
            {
                stream.Write(Encoding.UTF8.GetBytes(Secrets.mask(text)));
            }
            catch (IOException e)
            {
                _fault = e;
            }
        }, TaskScheduler.Default);
        // Nobody minds a slow frame at the end, but the last lines may be missed.
        if (App.QuitAsked) _written.Wait(LONGEST_WAIT);
    }

    string existing(string name) => logPath != "" && File.Exists(logPath + name) ? logPath + name : "";

    byte[] read(string name)
    {
        _written.Wait();
        using var file = new FileStream(logPath + name, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var content = new MemoryStream();
        file.CopyTo(content);
        return content.ToArray();
    }

    /// <summary>For what may fail without harm.</summary>
    static void attempt(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Log.Write(LogKind.Warning, $"The log files can't be put in order: {e.Message}");
        }
    }
}
