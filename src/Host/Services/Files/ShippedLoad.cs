using System.Threading.Tasks;

namespace Platform;

/// <summary>A shipped file on its way; ask each frame whether it has come.</summary>
public sealed class ShippedLoad
{
    readonly Task<Func<object?>> _work;
    readonly Lazy<object?> _asset;

    internal ShippedLoad(string path, Task<Func<object?>> work) => (_work, _asset) = (work, new(() => Finish(path)));

    public bool Done => _work.IsCompleted;

    /// <summary>A <see cref="Picture"/>, an <see cref="IClip"/>, or the bytes of any other file; null when there is none.</summary>
    public object? Asset => Done ? _asset.Value : null;

    object? Finish(string path)
    {
        if (_work.Exception?.InnerException is not { } reason)
            return _work.Result();
        Host.Log.Write(LogKind.Error, $"The shipped file {path} can't be read: {reason.Message}");
        return null;
    }
}
