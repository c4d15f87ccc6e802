using System.Threading.Tasks;

namespace Platform;

/// <summary>A shipped file on its way; ask each frame whether it has come.</summary>
public sealed class ShippedLoad
{
    readonly string _path;
    readonly Task<object?> _work;
    bool _told;

    internal ShippedLoad(string path, Task<object?> work) => (_path, _work) = (path, work);

    public bool Done => _work.IsCompleted;

    /// <summary>A <see cref="Picture"/>, an <see cref="IClip"/>, or the bytes of any other file; null when there is none.</summary>
    public object? Asset
    {
        get
        {
            if (_work.IsCompletedSuccessfully)
                return _work.Result;
            if (_work.Exception?.InnerException is { } reason && !_told)
            {
                _told = true;
                Host.Log.Write(LogKind.Error, $"The shipped file {_path} can't be read: {reason.Message}");
            }
            return null;
        }
    }
}
