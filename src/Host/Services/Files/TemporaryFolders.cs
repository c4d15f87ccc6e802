using System.IO;

namespace Platform;

/// <summary>An empty folder, made when it is first asked for, that ends with the run.</summary>
public sealed class TemporaryFolders : IFolders, IDisposable
{
    readonly Lazy<Folders> _folders = new(static () => new Folders(Directory.CreateTempSubdirectory("game-").FullName));

    public TemporaryFolders() => AppDomain.CurrentDomain.ProcessExit += DeleteAtExit;

    public string Saves => _folders.Value.Saves;
    public string Logs => _folders.Value.Logs;

    public long FreeBytes() => _folders.Value.FreeBytes();

    public IOException Explain(IOException error) => _folders.Value.Explain(error);

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= DeleteAtExit;
        if (_folders.IsValueCreated && Directory.Exists(Saves))
            Directory.Delete(Saves, recursive: true);
    }

    void DeleteAtExit(object? sender, EventArgs e) => Dispose();
}
